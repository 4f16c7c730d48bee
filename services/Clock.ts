import { errorText } from './errorText';

interface Job {
  at: number;
  run: () => void;
  /** True if the job waits for a span of time, which setting the clock back must not lengthen. */
  isSpan: boolean;
}

const LONGEST_TIMER_MS = 24 * 60 * 60 * 1000;

/** The services' only source of time. Tests move it, which runs every job that has become due. */
export class Clock {
  private readonly realNow: () => number;
  private readonly log: (text: string) => void;
  private offset = 0;
  private jobs: Job[] = [];
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(realNow: () => number = Date.now, log: (text: string) => void = console.error) {
    this.realNow = realNow;
    this.log = log;
  }

  now(): number {
    return this.realNow() + this.offset;
  }

  date(): Date {
    return new Date(this.now());
  }

  /** Runs the job once `ms` have passed on this clock. Returns a function that cancels it. */
  after(ms: number, run: () => void): () => void {
    return this.add({ at: this.now() + ms, run, isSpan: true });
  }

  /** Runs the job once, at this time. Overdue jobs run next, the oldest first. */
  at(time: number, run: () => void): () => void {
    return this.add({ at: time, run, isSpan: false });
  }

  moveTo(time: number): void {
    const setBack = Math.max(0, this.now() - time);
    for (const job of this.jobs) if (job.isSpan) job.at -= setBack;
    this.offset = time - this.realNow();
    this.runDue();
  }

  stop(): void {
    clearTimeout(this.timer);
    this.jobs = [];
  }

  private add(job: Job): () => void {
    this.jobs.push(job);
    this.wait();
    return () => {
      this.jobs = this.jobs.filter((other) => other !== job);
    };
  }

  private runDue(): void {
    const now = this.now();
    for (let job = this.takeDue(now); job; job = this.takeDue(now)) {
      try {
        job.run();
      } catch (error) {
        // A failing job has no caller to report to, and must not keep the other jobs from running.
        this.log(errorText(error));
      }
    }
    this.wait();
  }

  /** Takes one at a time, since a job can cancel others and add new ones that are already due. */
  private takeDue(now: number): Job | undefined {
    const [next] = this.jobs.filter(({ at }) => at <= now).sort((a, b) => a.at - b.at);
    this.jobs = this.jobs.filter((job) => job !== next);
    return next;
  }

  private wait(): void {
    clearTimeout(this.timer);
    if (this.jobs.length === 0) return;
    const next = Math.min(...this.jobs.map(({ at }) => at)) - this.now();
    this.timer = setTimeout(() => this.runDue(), Math.min(Math.max(next, 0), LONGEST_TIMER_MS));
    this.timer.unref();
  }
}
