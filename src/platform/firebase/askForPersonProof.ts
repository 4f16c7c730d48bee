import { makeQuestion } from '../makeQuestion';
import { ServiceError } from '../ServiceError';

interface ProofQuestion {
  siteKey: string;
  /** The reCAPTCHA only runs on a page of this address. */
  pageAddress: string;
  /** Called without a proof when the user closes the page. */
  onAnswer(proof?: string): void;
}

/** The pending reCAPTCHA, which `PersonProofPage` shows. */
export const proofQuestion = makeQuestion<ProofQuestion>();

/** Resolves to the token of the reCAPTCHA. */
export const askForPersonProof = (test: Omit<ProofQuestion, 'onAnswer'>): Promise<string> =>
  new Promise((resolve, reject) => {
    proofQuestion.get()?.onAnswer();
    proofQuestion.set({
      ...test,
      onAnswer(proof) {
        proofQuestion.set(undefined);
        if (proof) resolve(proof);
        else reject(new ServiceError('cancelled', 'The check was closed.'));
      },
    });
  });
