import type { Clock } from '@/features/studio/engine/Clock';

/**
 * A throttled value. `current` is always the newest one; subscribers see `shown`, which follows staged changes
 * at most once per interval, and at once after a quiet period.
 */
export class StagedValue<T> {
  shown: T;
  private readonly listeners = new Set<() => void>();
  private endWindow: (() => void) | undefined;

  constructor(
    public current: T,
    private readonly clock: Clock,
    /** Milliseconds. */
    public updateInterval = 500,
  ) {
    this.shown = current;
  }

  subscribe = (onChange: () => void): (() => void) => {
    this.listeners.add(onChange);
    return () => this.listeners.delete(onChange);
  };

  getShown = (): T => this.shown;

  stage(value: T): void {
    this.current = value;
    if (!this.endWindow) this.showAndWait();
  }

  set(value: T): void {
    this.current = value;
    this.show();
  }

  /** Cancels the pending update of `shown`. */
  stop(): void {
    this.endWindow?.();
    this.endWindow = undefined;
  }

  private showAndWait = () => {
    this.endWindow = undefined;
    if (this.shown === this.current) return;
    this.endWindow = this.clock.after(this.updateInterval, this.showAndWait);
    this.show();
  };

  private show() {
    if (this.shown === this.current) return;
    this.shown = this.current;
    for (const onChange of [...this.listeners]) onChange();
  }
}
