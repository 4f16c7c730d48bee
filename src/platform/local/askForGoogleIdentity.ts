type Answer = (idToken: string | null) => void;

let answer: Answer | null = null;
const listeners = new Set<() => void>();

const change = (next: Answer | null) => {
  answer = next;
  for (const listener of listeners) listener();
};

/** Lets the user pick one of the local services' Google accounts; resolves to its id token, or to null. */
export const askForGoogleIdentity = (): Promise<string | null> =>
  new Promise((resolve) => {
    answer?.(null);
    change((idToken) => {
      change(null);
      resolve(idToken);
    });
  });

/** The pending question, to which the page with the accounts subscribes. */
export const googleIdentityQuestion = {
  get: () => answer,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
