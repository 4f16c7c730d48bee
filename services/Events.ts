import { errorText } from './errorText';
import type { StoredStudio } from './records';

interface StudioEvent {
  studioId: string;
  studio: Readonly<StoredStudio>;
}

/** XP is given as shown in the app, not in the tenths that are stored. */
interface Figures {
  minutes: number;
  xp: number;
}

export interface ServiceEvents {
  /** Emitted for private studios too. */
  'studio opened': StudioEvent;
  /** Emitted once a studio that was long enough to count has ended, and its figures, log entry and XP are stored. */
  'studio completed': StudioEvent & Figures;
  /**
   * Emitted when a listener leaves or the studio ends. Listeners can come back, so `total` covers all of
   * their visits.
   */
  'visit completed': StudioEvent & Figures & { uid: string; total: Figures };
  'boost used': StudioEvent & { uid: string; itemType: string; quantity: number };
}

/** Lets parts of the services react to each other without importing one another. */
export class Events {
  private readonly reactions = new Map<keyof ServiceEvents, ((event: never) => void)[]>();

  constructor(private readonly log: (text: string) => void) {}

  on<Name extends keyof ServiceEvents>(name: Name, react: (event: ServiceEvents[Name]) => void): void {
    this.reactions.set(name, [...(this.reactions.get(name) ?? []), react]);
  }

  /** Runs all handlers before it returns. If one fails, the others still run. */
  emit<Name extends keyof ServiceEvents>(name: Name, event: ServiceEvents[Name]): void {
    for (const react of this.reactions.get(name) ?? []) {
      try {
        react(event as never);
      } catch (error) {
        this.log(`After "${name}": ${errorText(error)}`);
      }
    }
  }
}
