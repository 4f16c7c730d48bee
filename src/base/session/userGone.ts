const listeners = new Set<() => void>();
let accountChanges = 0;

/** Registers a clean-up for when the account changes, however the session ended. */
export function whenUserGone(forget: () => void): void {
  listeners.add(forget);
}

/** Returns a check that fails once the account has changed. */
export function rememberAccount(): () => boolean {
  const before = accountChanges;
  return () => accountChanges === before;
}

export function announceUserGone(): void {
  accountChanges++;
  for (const forget of listeners) forget();
}
