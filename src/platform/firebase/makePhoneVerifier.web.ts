import type { ApplicationVerifier } from 'firebase/auth';
import type { AuthKit } from './AuthKit';

/** The service sends codes only after a reCAPTCHA, which stays invisible unless it suspects a bot. */
export async function makePhoneVerifier({ auth, RecaptchaVerifier }: AuthKit): Promise<ApplicationVerifier> {
  const place = document.createElement('div');
  document.body.append(place);
  const test = new RecaptchaVerifier(auth, place, { size: 'invisible' });
  const verifier = {
    type: test.type,
    verify: () => test.verify(),
    /** The SDK calls it after each code, although its types don't declare it. */
    _reset() {
      test.clear();
      place.remove();
    },
  };
  return verifier;
}
