import { LocalConnection } from './LocalConnection';

interface GoogleIdentity {
  idToken: string;
  name: string;
  email: string;
  avatarUrl?: string;
  hasAccount: boolean;
}

/** The identities among which the local sign-in page lets a person pick. */
export const readGoogleIdentities = (baseUrl: string): Promise<GoogleIdentity[]> =>
  new LocalConnection(baseUrl).post('/google', {});
