import type { ApplicationVerifier } from 'firebase/auth';
import { ServiceError } from '../ServiceError';
import type { AuthKit } from './AuthKit';
import { askForPersonProof } from './askForPersonProof';
import type { FirebaseConfig } from './FirebaseConfig';

/** Tells which key the project's tests are shown under. */
async function fetchSiteKey({ apiKey }: FirebaseConfig): Promise<string> {
  const address = `https://identitytoolkit.googleapis.com/v1/recaptchaParams?key=${encodeURIComponent(apiKey)}`;
  const response = await fetch(address).catch(() => undefined);
  const { recaptchaSiteKey } = (await response?.json().catch(() => ({}))) ?? {};
  if (!recaptchaSiteKey) throw new ServiceError('unavailable', 'The service is currently unavailable.');
  return recaptchaSiteKey;
}

/** The kit's own verifier needs a browser's page: on a phone a web view shows the same test. */
export async function makePhoneVerifier(_kit: AuthKit, config: FirebaseConfig): Promise<ApplicationVerifier> {
  const siteKey = await fetchSiteKey(config);
  const verifier = {
    type: 'recaptcha',
    verify: () => askForPersonProof({ siteKey, pageAddress: `https://${config.authDomain}` }),
    /** The kit calls it after each code, though its types don't name it. */
    _reset: () => undefined,
  };
  return verifier;
}
