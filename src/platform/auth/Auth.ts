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
  /** True when this very sign-in made the account. */
  isNewAccount: boolean;
}

export interface PhoneConfirmation {
  confirm(code: string): Promise<SignInResult>;
}

/**
 * The authentication service. Failures are `ServiceError`s whose `code` has no prefix, while `message` keeps
 * the service's own text ("Firebase: … (auth/weak-password)."), which the sign-in pages search.
 */
export interface Auth {
  /** Reports the current user at once when it is known, then every change; returns the way to stop. */
  watch(onUser: (user: AuthUser | null) => void): () => void;
  createAccount(email: string, password: string): Promise<SignInResult>;
  signIn(email: string, password: string): Promise<SignInResult>;
  /** `phoneNumber` in the form "+" and digits. */
  sendPhoneCode(phoneNumber: string): Promise<PhoneConfirmation>;
  /** Lets the person pick an identity and gives its id token, or null when the person cancels. */
  pickGoogleIdentity(): Promise<string | null>;
  signInWithGoogle(idToken: string): Promise<SignInResult>;
  sendPasswordReset(email: string): Promise<void>;
  sendVerificationEmail(): Promise<void>;
  /** Asks the service for the signed-in user, who may have confirmed an address elsewhere, and reports the answer. */
  refreshUser(): Promise<void>;
  /** Deletes the signed-in account itself, not its data. */
  deleteAccount(): Promise<void>;
  signOut(): Promise<void>;
}
