/** Ends a member's typing if the signal for it gets lost. */
export class TypingTimers {
  private readonly timers = new Map<string, ReturnType<typeof setTimeout>>();

  constructor(
    private readonly longestMs: number,
    private readonly onEnd: (uid: string) => void,
  ) {}

  start(uid: string): void {
    clearTimeout(this.timers.get(uid));
    this.timers.set(
      uid,
      setTimeout(() => this.onEnd(uid), this.longestMs),
    );
  }

  stop(uid: string): void {
    clearTimeout(this.timers.get(uid));
    this.timers.delete(uid);
  }

  stopAll(): void {
    for (const uid of this.timers.keys()) this.stop(uid);
  }
}
