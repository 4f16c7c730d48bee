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
