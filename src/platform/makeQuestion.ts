/** Holds a question until the user has answered it. The page that asks it subscribes. */
export function makeQuestion<Question>() {
  let pending: Question | undefined;
  const listeners = new Set<() => void>();
  return {
    get: () => pending,
    set(next: Question | undefined) {
      pending = next;
      for (const listener of [...listeners]) listener();
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
