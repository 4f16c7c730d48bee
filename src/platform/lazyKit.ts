interface LazyKit<Kit> {
  ask<T>(call: (kit: Kit) => T | Promise<T>): Promise<T>;
  /** For what nobody waits for: a failure is only noted. */
  tell(call: (kit: Kit) => unknown): void;
}

/**
 * A vendor's kit, loaded at its first use. What is asked of it meanwhile is done in order once it is there;
 * after a failure the next call loads it again.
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
