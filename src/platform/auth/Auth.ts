interface AuthProvider {
  /** "password", "phone" or "google.com" */
  providerId: string;
  uid: string;
  phoneNumber?: string;
}

export interface AuthUser {
  uid: string;
  email: string | null;
  emailVerified: boolean;
  displayName: string | null;
  photoURL: string | null;
  phoneNumber: string | null;
  providerData: AuthProvider[];
}

export interface SignInResult {
  user: AuthUser;
  /** Whether this sign-in created the account. */
  isNewAccount: boolean;
}

export interface PhoneConfirmation {
  confirm(code: string): Promise<SignInResult>;
}

/**
 * Failures are `ServiceError`s whose `code` has no prefix. Their `message` keeps the service's own text
 * ("Firebase: … (auth/weak-password)."), which the sign-in pages search.
 */
export interface Auth {
  /** Reports the current user as soon as it is known, then every change; returns a function that unsubscribes. */
  watch(onUser: (user: AuthUser | null) => void): () => void;
  createAccount(email: string, password: string): Promise<SignInResult>;
  signIn(email: string, password: string): Promise<SignInResult>;
  /** `phoneNumber` is "+" followed by digits. */
  sendPhoneCode(phoneNumber: string): Promise<PhoneConfirmation>;
  /** Resolves to the id token of the Google account that the user picks, or to null if the user cancels. */
  pickGoogleIdentity(): Promise<string | null>;
  signInWithGoogle(idToken: string): Promise<SignInResult>;
  sendPasswordReset(email: string): Promise<void>;
  sendVerificationEmail(): Promise<void>;
  /** Reloads the signed-in user, whose email address may have been verified elsewhere, and reports the result. */
  refreshUser(): Promise<void>;
  /** Deletes the account itself, but not the user's data. */
  deleteAccount(): Promise<void>;
  signOut(): Promise<void>;
}
