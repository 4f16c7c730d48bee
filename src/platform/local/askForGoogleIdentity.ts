import { makeQuestion } from '../makeQuestion';

type Answer = (idToken: string | null) => void;

/** Takes the answer to the pending question, which the page with the accounts asks. */
export const googleIdentityQuestion = makeQuestion<Answer>();

/** Lets the user pick one of the local services' Google accounts; resolves to its id token, or to null. */
export const askForGoogleIdentity = (): Promise<string | null> =>
  new Promise((resolve) => {
    googleIdentityQuestion.get()?.(null);
    googleIdentityQuestion.set((idToken) => {
      googleIdentityQuestion.set(undefined);
      resolve(idToken);
    });
  });
