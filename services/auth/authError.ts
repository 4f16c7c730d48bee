/*
 * Builds the errors that sign-in code throws. The code selects the text and is repeated at the end
 * of the message, so `weak-password` gives "Firebase: Password should be at least 6 characters
 * (auth/weak-password)."
 */
import { ServiceError } from '@/platform/ServiceError';

/**
 * The keys double as the type of codes that `authError` accepts.
 */
const TEXTS = {
  'code-expired': 'Error',
  'email-already-in-use': 'Error',
  'invalid-credential': 'Error',
  'invalid-email': 'Error',
  'invalid-phone-number': 'Error',
  'invalid-verification-code': 'Error',
  'too-many-requests': 'Access to this account has been temporarily disabled due to many failed attempts.',
  'user-disabled': 'Error',
  'user-not-found': 'Error',
  'weak-password': 'Password should be at least 6 characters',
};

/** Worded like the hosted service, because the sign-in pages look for parts of the message. */
export const authError = (code: keyof typeof TEXTS): ServiceError =>
  new ServiceError(code, `Firebase: ${TEXTS[code]} (auth/${code}).`);

export const notSignedIn = (): ServiceError => new ServiceError('unauthenticated', 'Sign in first.');
