/*
 * Drives time by hand for tests: timers wait in a sorted list, and pass runs those that fall due,
 * in order, moving the time along.
 */
import { setImmediate } from 'node:timers/promises';
import type { Clock } from '@/features/studio/engine/Clock';

interface Timer {
  at: number;
  run: () => void;
}

/** A clock that jumps from timer to timer, and waits for all that one causes before the next. */
export class FastClock implements Clock {
  private time = Date.now();
  private timers: Timer[] = [];

  now = (): number => this.time;

  after(ms: number, run: () => void): () => void {
    const timer = { at: this.time + ms, run };
    // Goes behind timers with the same time, so equal timers run in the order set: into 10, 20, 20
    // a new 20 goes last.
    const place = this.timers.findLastIndex(({ at }) => at <= timer.at);
    this.timers.splice(place + 1, 0, timer);
    return () => {
      this.timers = this.timers.filter((other) => other !== timer);
    };
  }

  async pass(ms: number, check?: () => void): Promise<void> {
    const end = this.time + ms;
    await setImmediate();
    // Read anew in each round, since a timer may add or cancel others.
    for (let next = this.timers[0]; next && next.at <= end; next = this.timers[0]) {
      this.timers.shift();
      this.time = next.at;
      next.run();
      await setImmediate();
      check?.();
    }
    this.time = end;
  }
}
