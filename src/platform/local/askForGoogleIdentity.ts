type Answer = (idToken: string | null) => void;

let answer: Answer | null = null;
const listeners = new Set<() => void>();

const change = (next: Answer | null) => {
  answer = next;
  for (const listener of listeners) listener();
};

/** Asks the person to pick one of the local services' identities; the page that shows them answers. */
export const askForGoogleIdentity = (): Promise<string | null> =>
  new Promise((resolve) => {
    answer?.(null);
    change((idToken) => {
      change(null);
      resolve(idToken);
    });
  });

/** The open question, for the page that shows the identities. */
export const googleIdentityQuestion = {
  get: () => answer,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
