import { makeQuestion } from '../makeQuestion';
import { LocalConnection } from './LocalConnection';

/** Lets the user pick one of the local services' Google accounts; resolves to its id token, or to null. */
export const askForGoogleIdentity = (): Promise<string | null> =>
  new Promise((resolve) => {
    googleIdentityQuestion.get()?.(null);
    googleIdentityQuestion.set((idToken) => {
      googleIdentityQuestion.set(undefined);
      resolve(idToken);
    });
  });

/** Takes the answer to the pending question, which the page with the accounts asks. */
export const googleIdentityQuestion = makeQuestion<(idToken: string | null) => void>();

interface GoogleIdentity {
  idToken: string;
  name: string;
  email: string;
  avatarUrl?: string;
  hasAccount: boolean;
}

export const readGoogleIdentities = (baseUrl: string): Promise<GoogleIdentity[]> =>
  new LocalConnection(baseUrl).post('/google', {});
