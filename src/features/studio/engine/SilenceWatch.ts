import { BreakThreshold } from '@/data/studios/contract/studioLimits';
import type { Clock } from './Clock';

const LONGEST_SILENCE = 60_000;

/** Calls back when a player has been silent for a minute. Muted time doesn't count. */
export class SilenceWatch {
  private cancel: (() => void) | undefined;
  private isMuted = true;

  constructor(
    private readonly clock: Clock,
    private readonly onSilence: () => void,
  ) {}

  receiveVolume(volume: number): void {
    if (volume < BreakThreshold) this.start();
    else this.stop();
  }

  setMuted(isMuted: boolean): void {
    this.isMuted = isMuted;
    if (isMuted) this.stop();
    else this.start();
  }

  stop(): void {
    this.cancel?.();
    this.cancel = undefined;
  }

  private start() {
    if (this.isMuted || this.cancel) return;
    this.cancel = this.clock.after(LONGEST_SILENCE, () => {
      this.cancel = undefined;
      this.onSilence();
    });
  }
}
