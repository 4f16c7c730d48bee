import { BreakThreshold } from '@/data/studios/contract/studioLimits';
import type { Clock } from './Clock';

const LONGEST_SILENCE = 60_000;

/** Tells when a player has been silent for a minute. A break stops the count, its end starts it anew. */
export class SilenceWatch {
  private cancel: (() => void) | undefined;
  private isOnBreak = true;

  constructor(
    private readonly clock: Clock,
    private readonly onSilence: () => void,
  ) {}

  hear(volume: number): void {
    if (volume < BreakThreshold) this.start();
    else this.stop();
  }

  setOnBreak(isOnBreak: boolean): void {
    this.isOnBreak = isOnBreak;
    if (isOnBreak) this.stop();
    else this.start();
  }

  stop(): void {
    this.cancel?.();
    this.cancel = undefined;
  }

  private start() {
    if (this.isOnBreak || this.cancel) return;
    this.cancel = this.clock.after(LONGEST_SILENCE, () => {
      this.cancel = undefined;
      this.onSilence();
    });
  }
}
