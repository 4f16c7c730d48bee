import type { ApplicationVerifier } from 'firebase/auth';
import type { AuthKit } from './AuthKit';

/** The service sends no code before it has seen that a person asks; it shows its own test if it doubts. */
export async function makePhoneVerifier({ auth, RecaptchaVerifier }: AuthKit): Promise<ApplicationVerifier> {
  const place = document.createElement('div');
  document.body.append(place);
  const verifier = new RecaptchaVerifier(auth, place, { size: 'invisible' });
  return {
    type: verifier.type,
    verify: () =>
      verifier.verify().finally(() => {
        verifier.clear();
        place.remove();
      }),
  };
}
