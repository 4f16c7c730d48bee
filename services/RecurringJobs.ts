import type { Clock } from './Clock';
import type { DocumentStore } from './database/DocumentStore';

export interface RecurringJob {
  /** The services remember under it what has been done, over restarts too. */
  name: string;
  /** Milliseconds from one time to the next. */
  every: number;
  /** Any moment at which the job is due; without it, whole periods of UTC. */
  from?: number;
  /** What runs for times that passed while the services were down, or that the clock jumped over. */
  missed: 'each' | 'last';
  run(due: Date): void;
}

/** Jobs that come again and again on the services' clock. */
export class RecurringJobs {
  private readonly jobs: RecurringJob[] = [];
  private readonly cancels = new Map<RecurringJob, () => void>();

  constructor(
    private readonly clock: Clock,
    private readonly store: DocumentStore,
  ) {}

  add(job: RecurringJob): void {
    this.jobs.push(job);
    this.plan(job);
  }

  /** For a clock that was set back, or data of another time. */
  planAgain(): void {
    for (const job of this.jobs) this.plan(job);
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
