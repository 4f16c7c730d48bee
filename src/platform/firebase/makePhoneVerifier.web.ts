import type { ApplicationVerifier } from 'firebase/auth';
import type { AuthKit } from './AuthKit';

/** The service sends no code before it has seen that a person asks; it shows its own test if it doubts. */
export async function makePhoneVerifier({ auth, RecaptchaVerifier }: AuthKit): Promise<ApplicationVerifier> {
  const place = document.createElement('div');
  document.body.append(place);
  const test = new RecaptchaVerifier(auth, place, { size: 'invisible' });
  const verifier = {
    type: test.type,
    verify: () => test.verify(),
    /** The kit calls it after each code, though its types don't name it. */
    _reset() {
      test.clear();
      place.remove();
    },
  };
  return verifier;
}
