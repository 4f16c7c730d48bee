import type { AccountForm } from '@/data/users/contract/onboarding';
import type { AuthUser } from '@/platform/auth/Auth';

/** Without a display name, the letters of the email address serve as the name. */
export const toGoogleAnswers = ({
  email,
  displayName,
  photoURL,
}: Pick<AuthUser, 'email' | 'displayName' | 'photoURL'>): AccountForm => ({
  email,
  name: displayName || email?.split('@')[0]?.replace(/[^A-Za-z]/g, ''),
  avatarUrl: photoURL,
});
