import { makeQuestion } from '../makeQuestion';
import { LocalConnection } from './LocalConnection';

interface GoogleIdentity {
  idToken: string;
  name: string;
  email: string;
  avatarUrl?: string;
  hasAccount: boolean;
}

export const readGoogleIdentities = (baseUrl: string): Promise<GoogleIdentity[]> =>
  new LocalConnection(baseUrl).post('/google', {});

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
