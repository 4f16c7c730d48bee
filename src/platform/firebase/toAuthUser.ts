/*
 * Copies the SDK's user into a plain `AuthUser`; a provider entry without a phone number gets no
 * `phoneNumber` key at all.
 */
import type { User } from 'firebase/auth';
import type { AuthUser } from '../auth/Auth';

export const toAuthUser = (user: User): AuthUser => ({
  uid: user.uid,
  email: user.email,
  emailVerified: user.emailVerified,
  displayName: user.displayName,
  photoURL: user.photoURL,
  phoneNumber: user.phoneNumber,
  providerData: user.providerData.map(({ providerId, uid, phoneNumber }) => ({
    providerId,
    uid,
    ...(phoneNumber && { phoneNumber }),
  })),
});
