import { ServiceError } from '../ServiceError';

interface ProofQuestion {
  siteKey: string;
  /** The reCAPTCHA only runs on a page of this address. */
  pageAddress: string;
  /** Called without a proof when the user closes the page. */
  onAnswer(proof?: string): void;
}

let question: ProofQuestion | undefined;
const listeners = new Set<() => void>();

const change = (next: ProofQuestion | undefined) => {
  question = next;
  for (const listener of [...listeners]) listener();
};

/** Shows a reCAPTCHA on `PersonProofPage` and resolves to its token. */
export const askForPersonProof = (test: Omit<ProofQuestion, 'onAnswer'>): Promise<string> =>
  new Promise((resolve, reject) => {
    question?.onAnswer();
    change({
      ...test,
      onAnswer(proof) {
        change(undefined);
        if (proof) resolve(proof);
        else reject(new ServiceError('cancelled', 'The check was closed.'));
      },
    });
  });

/** The pending reCAPTCHA, to which `PersonProofPage` subscribes. */
export const proofQuestion = {
  get: () => question,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
