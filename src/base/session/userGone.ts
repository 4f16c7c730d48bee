const listeners = new Set<() => void>();

/** Registers a clean-up for when the account changes, however the session ended. */
export function whenUserGone(forget: () => void): void {
  listeners.add(forget);
}

export function announceUserGone(): void {
  for (const forget of listeners) forget();
}
