const listeners = new Set<() => void>();

/** Registers what must be forgotten when the account changes, whatever ended the session. */
export function whenUserGone(forget: () => void): void {
  listeners.add(forget);
}

export function announceUserGone(): void {
  for (const forget of listeners) forget();
}
