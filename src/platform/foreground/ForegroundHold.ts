/**
 * A phone in the background may follow a player to the next studio. The service can't be started there, so it
 * keeps running in between.
 */
const GAP_MS = 60_000;

export type ForegroundTask = 'playing' | 'listening';

/** Keeps the app's sound and network running while another app is in front. */
export interface ForegroundService {
  /** Works only while the app is visible or the service is running. */
  start(task: ForegroundTask): void;
  stop(): void;
}

/** Keeps the foreground service running while any studio has sound, and for a while between two. */
export class ForegroundHold {
  private running: ForegroundTask | undefined;
  private holder = 0;

  constructor(
    private readonly service: ForegroundService,
    private readonly isAppActive: () => boolean,
  ) {}

  /** Returns a function that releases the hold. Only the newest holder can end the service. */
  take(task: ForegroundTask): () => void {
    const own = ++this.holder;
    this.run(task);
    return () => {
      if (this.isAppActive()) this.end(own);
      else setTimeout(() => this.end(own), GAP_MS);
    };
  }

  private run(task: ForegroundTask) {
    // The service ends silently when the app is swiped away, though its JavaScript may still run.
    if (task === this.running && !this.isAppActive()) return;
    try {
      this.service.start(task);
      this.running = task;
    } catch (error) {
      console.warn('The studio will fall silent in the background:', error);
    }
  }

  private end(holder: number) {
    if (holder !== this.holder || !this.running) return;
    this.running = undefined;
    this.service.stop();
  }
}
