import { errorText } from './errorText';
import type { StoredStudio } from './records';

interface StudioEvent {
  studioId: string;
  studio: Readonly<StoredStudio>;
}

/** Whole minutes, and XP as people see it. */
interface Figures {
  minutes: number;
  xp: number;
}

export interface ServiceEvents {
  /** Private studios included. */
  'studio opened': StudioEvent;
  /** A studio that was long enough to count is over, and its figures, log entry and XP are booked. */
  'studio completed': StudioEvent & Figures;
  /** A listener has left, or the studio ended. Listeners can come back: the total counts all of their visits. */
  'visit completed': StudioEvent & Figures & { uid: string; total: Figures };
  'boost used': StudioEvent & { uid: string; itemType: string; quantity: number };
}

/** What happens inside the services, for the parts that react to it. */
export class Events {
  private readonly reactions = new Map<keyof ServiceEvents, ((event: never) => void)[]>();

  constructor(private readonly log: (text: string) => void) {}

  on<Name extends keyof ServiceEvents>(name: Name, react: (event: ServiceEvents[Name]) => void): void {
    this.reactions.set(name, [...(this.reactions.get(name) ?? []), react]);
  }

  /** All reactions run before it returns; one that fails keeps nobody else from theirs. */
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
