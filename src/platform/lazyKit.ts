interface LazyKit<Kit> {
  ask<T>(call: (kit: Kit) => T | Promise<T>): Promise<T>;
  /** For calls that nobody waits for: a failure is only logged. */
  tell(call: (kit: Kit) => unknown): void;
}

/**
 * A vendor's SDK, loaded on first use. Calls made while it loads run in order afterwards. If loading fails,
 * the next call tries again.
 */
export function lazyKit<Kit>(name: string, load: () => Promise<Kit>): LazyKit<Kit> {
  let loading: Promise<Kit> | undefined;
  const ask: LazyKit<Kit>['ask'] = (call) => {
    loading ??= load().catch((error: unknown) => {
      loading = undefined;
      throw error;
    });
    return loading.then(call);
  };
  return {
    ask,
    tell: (call) => void ask(call).catch((error: unknown) => console.warn(`${name}:`, error)),
  };
}
