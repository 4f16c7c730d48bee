import { HOUR, MINUTE } from '@/data/format/milliseconds';
import type { StoredStudio } from '../records';
import type { Services } from '../Services';
import { endStudio } from './endStudio';

const SILENCE_MS = 3 * MINUTE;
const LONGEST_MS = 3 * HOUR;

/** Ends studios whose player has not been heard of, and those that run too long. */
export class StudioWatch {
  private readonly cancels = new Map<string, () => void>();

  constructor(private readonly services: Services) {
    for (const { id, data } of services.store.all<StoredStudio & { timeSeen?: Date }>('studios')) {
      if (data.isEnded) continue;
      const { timeCreated, timeSeen } = data;
      this.endAfter(id, timeSeen ? timeSeen.getTime() + SILENCE_MS : timeCreated.getTime() + LONGEST_MS);
    }
  }

  /** The player's app has spoken. */
  see(id: string): void {
    const { store, clock } = this.services;
    const studio = store.get<StoredStudio>(`studios/${id}`);
    if (!studio || studio.isEnded) return;
    store.update(`studios/${id}`, { timeSeen: clock.date() });
    this.endAfter(id, Math.min(clock.now() + SILENCE_MS, studio.timeCreated.getTime() + LONGEST_MS));
  }

  private endAfter(id: string, time: number) {
    const { store, clock } = this.services;
    this.cancels.get(id)?.();
    const cancel = clock.after(Math.max(0, time - clock.now()), () => {
      this.cancels.delete(id);
      const studio = store.get<StoredStudio>(`studios/${id}`);
      if (!studio || studio.isEnded) return;
      store.update(`studios/${id}`, { isNotified: false });
      const isTooLong = clock.now() - studio.timeCreated.getTime() >= LONGEST_MS;
      endStudio(this.services, id, isTooLong ? 'studio-too-long' : 'client-connection-issue');
    });
    this.cancels.set(id, cancel);
  }
}
