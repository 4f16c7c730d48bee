/*
 * Signs a user up by email in a way that survives a lost answer from the server. The answers are
 * saved first, then the auth flow creates the account, or signs in to one that an unanswered
 * earlier attempt left behind. The set of unanswered emails lives in memory, so it covers retries
 * within one run of the app.
 */
import { services } from '@/base/services';
import { isUnanswered } from '@/features/onboarding/authErrors';
import { runAuthFlow } from '@/features/onboarding/runAuthFlow';
import { savedAnswers } from '@/features/onboarding/savedAnswers';
import type { Invitation } from '@/features/onboarding/useInvitationStore';
import { hasCode } from '@/platform/ServiceError';

/** Emails whose account may exist although the answer got lost. */
const unanswered = new Set<string>();

async function createAccount(email: string, password: string) {
  const { auth } = services();
  try {
    return await auth.createAccount(email, password);
  } catch (error) {
    if (isUnanswered(error)) unanswered.add(email);
    const isTaken = hasCode(error, 'email-already-in-use');
    // A taken email counts as the user's own only after an unanswered attempt with it. Otherwise
    // the error goes to the caller.
    if (!isTaken || !unanswered.has(email)) throw error;
    // If the password doesn't fit either, the caller gets the original "already in use" error
    // rather than the sign-in failure.
    return auth.signIn(email, password).catch(() => {
      throw error;
    });
  }
}

export async function signUpWithEmail(answers: Invitation, password: string): Promise<void> {
  // Must finish before the account is created, or a lost answer could leave an account without its
  // answers.
  await savedAnswers.save(answers);
  try {
    await runAuthFlow({
      authenticate: () => createAccount(answers.email ?? '', password),
      isSignUp: true,
      getAnswers: () => answers,
    });
  } catch (error) {
    // If no answer came, the account may exist, and the next start completes it with these answers.
    if (!isUnanswered(error)) void savedAnswers.drop();
    throw error;
  }
  // Not awaited: the account already exists, so a failed email is logged and doesn't fail the
  // sign-up.
  services()
    .auth.sendVerificationEmail()
    .catch((error) => console.log('Error sending verification email:', error));
}
