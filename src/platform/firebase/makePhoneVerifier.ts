import type { ApplicationVerifier } from 'firebase/auth';
import { ServiceError } from '../ServiceError';
import type { AuthKit } from './AuthKit';
import { askForPersonProof } from './askForPersonProof';
import type { FirebaseConfig } from './openProject';

async function fetchSiteKey({ apiKey }: FirebaseConfig): Promise<string> {
  const address = `https://identitytoolkit.googleapis.com/v1/recaptchaParams?key=${encodeURIComponent(apiKey)}`;
  const response = await fetch(address).catch(() => undefined);
  const { recaptchaSiteKey } = (await response?.json().catch(() => ({}))) ?? {};
  if (!recaptchaSiteKey) throw new ServiceError('unavailable', 'The service is currently unavailable.');
  return recaptchaSiteKey;
}

/** The SDK's own verifier needs a browser page, so a phone shows the same reCAPTCHA in a web view. */
export async function makePhoneVerifier(_kit: AuthKit, config: FirebaseConfig): Promise<ApplicationVerifier> {
  const siteKey = await fetchSiteKey(config);
  const verifier = {
    type: 'recaptcha',
    verify: () => askForPersonProof({ siteKey, pageAddress: `https://${config.authDomain}` }),
    /** The SDK calls it after each code, although its types don't declare it. */
    _reset: () => undefined,
  };
  return verifier;
}
