import type { ForegroundService, ForegroundTask } from './ForegroundService';

/** A phone in a pocket follows a player to the next studio: that takes a while, and the service can't start there. */
const GAP_MS = 60_000;

/** Keeps the service up as long as any studio sounds, and across the gap between two. */
export class ForegroundHold {
  private running: ForegroundTask | undefined;
  private holder = 0;

  constructor(
    private readonly service: ForegroundService,
    private readonly isAppActive: () => boolean,
  ) {}

  /** Gives the way to let go; the newest holder alone decides. */
  take(task: ForegroundTask): () => void {
    const own = ++this.holder;
    this.run(task);
    return () => {
      if (this.isAppActive()) this.end(own);
      else setTimeout(() => this.end(own), GAP_MS);
    };
  }

  private run(task: ForegroundTask) {
    // The service ends without a word when the app is swiped away, though its code may live on.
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
