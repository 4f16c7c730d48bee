import { ServiceError } from '../ServiceError';

interface ProofQuestion {
  siteKey: string;
  /** Address under which the test is allowed to run. */
  pageAddress: string;
  /** Without a proof the person has closed the page. */
  onAnswer(proof?: string): void;
}

let question: ProofQuestion | undefined;
const listeners = new Set<() => void>();

const change = (next: ProofQuestion | undefined) => {
  question = next;
  for (const listener of [...listeners]) listener();
};

/** Shows the service's test on `PersonProofPage` and gives what it hands out. */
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

/** The open question, for the page that shows the test. */
export const proofQuestion = {
  get: () => question,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
