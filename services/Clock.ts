import { errorText } from './errorText';

interface Job {
  at: number;
  run: () => void;
  /** Waits for a span of time rather than for a moment. */
  isSpan: boolean;
}

const LONGEST_TIMER_MS = 24 * 60 * 60 * 1000;

/** The services' only source of time; tests move it, which runs all jobs that are due by then. */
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

  /** Runs once when this clock has gone on by `ms`; returns the way to cancel. */
  after(ms: number, run: () => void): () => void {
    return this.add({ at: this.now() + ms, run, isSpan: true });
  }

  /** Runs once when that moment has come; what was missed runs next, the oldest first. */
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
        // Nobody waits for a job who could be told of its failure, and the others are due too.
        this.log(errorText(error));
      }
    }
    this.wait();
  }

  /** One at a time, since a job can cancel others and add some that are due as well. */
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
