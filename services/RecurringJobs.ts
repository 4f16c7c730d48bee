import type { Clock } from './Clock';
import type { DocumentStore } from './database/DocumentStore';
import { errorText } from './errorText';

interface RecurringJob {
  /** The key under which the last run is stored, so that it survives restarts. */
  name: string;
  /** Interval in milliseconds. */
  every: number;
  /** Any time at which the job is due. By default, runs are aligned to whole intervals in UTC. */
  from?: number;
  /** Whether every missed run is made up for or only the last one, after downtime or a jump of the clock. */
  missed: 'each' | 'last';
  run(due: Date): void;
}

export class RecurringJobs {
  private readonly jobs: RecurringJob[] = [];
  private readonly cancels = new Map<RecurringJob, () => void>();

  constructor(
    private readonly clock: Clock,
    private readonly store: DocumentStore,
    private readonly log: (text: string) => void = console.error,
  ) {}

  add(job: RecurringJob): void {
    this.jobs.push(job);
    this.plan(job);
  }

  /** Needed after the clock was set back or other data was loaded. */
  planAgain(): void {
    for (const job of this.jobs) this.plan(job);
  }

  /** For jobs that concern many people: an error with one of them is reported, and the others get their turn. */
  forEach<Item extends { id: string } | { uid: string }>(
    items: Iterable<Item>,
    act: (item: Item) => void,
  ): void {
    for (const item of items) {
      try {
        act(item);
      } catch (error) {
        this.log(`${'uid' in item ? item.uid : item.id}: ${errorText(error)}`);
      }
    }
  }

  private plan(job: RecurringJob): void {
    const { name, every, from = 0, missed, run } = job;
    const getLastDue = (time: number) => Math.floor((time - from) / every) * every + from;
    const path = `jobs/${name}`;
    const now = this.clock.now();
    const done = Math.min(this.store.get<{ timeDone: Date }>(path)?.timeDone.getTime() ?? now, now);
    this.store.set(path, { timeDone: new Date(done) });

    this.cancels.get(job)?.();
    const next = getLastDue(done) + every;
    const cancel = this.clock.at(next, () => {
      const due = missed === 'each' ? next : getLastDue(this.clock.now());
      this.store.set(path, { timeDone: new Date(due) });
      this.plan(job);
      run(new Date(due));
    });
    this.cancels.set(job, cancel);
  }
}
