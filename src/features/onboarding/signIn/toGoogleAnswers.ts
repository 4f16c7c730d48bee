import type { AccountForm } from '@/data/users/contract/onboarding';
import type { AuthUser } from '@/platform/auth/Auth';

/** What a Google account tells about its owner; without a name the address lends its letters. */
export const toGoogleAnswers = ({
  email,
  displayName,
  photoURL,
}: Pick<AuthUser, 'email' | 'displayName' | 'photoURL'>): AccountForm => ({
  email,
  name: displayName || email?.split('@')[0]?.replace(/[^A-Za-z]/g, ''),
  avatarUrl: photoURL,
});
