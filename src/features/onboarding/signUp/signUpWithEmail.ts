import { services } from '@/base/services';
import { isUnanswered } from '@/features/onboarding/isUnanswered';
import { runAuthFlow } from '@/features/onboarding/runAuthFlow';
import { savedAnswers } from '@/features/onboarding/savedAnswers';
import type { Invitation } from '@/features/onboarding/useInvitationStore';
import { isServiceError } from '@/platform/ServiceError';

/** Addresses whose account may exist although the answer never arrived. */
const unanswered = new Set<string>();

async function createAccount(email: string, password: string) {
  const { auth } = services();
  try {
    return await auth.createAccount(email, password);
  } catch (error) {
    if (isUnanswered(error)) unanswered.add(email);
    const isTaken = isServiceError(error) && error.code === 'email-already-in-use';
    if (!isTaken || !unanswered.has(email)) throw error;
    return auth.signIn(email, password).catch(() => {
      throw error;
    });
  }
}

/** Makes the account and its user document of the answers given so far, then asks to confirm the address. */
export async function signUpWithEmail(answers: Invitation, password: string): Promise<void> {
  await savedAnswers.save(answers);
  try {
    await runAuthFlow({
      authenticate: () => createAccount(answers.email ?? '', password),
      isSignUp: true,
      getAnswers: () => answers,
    });
  } catch (error) {
    // Without an answer there may be an account, which the next start completes.
    if (!isUnanswered(error)) void savedAnswers.drop();
    throw error;
  }
  services()
    .auth.sendVerificationEmail()
    .catch((error) => console.log('Error sending verification email:', error));
}
