import type * as FirebaseAuth from 'firebase/auth';

/** The service's kit, and the app's one session in it. */
export type AuthKit = typeof FirebaseAuth & { auth: FirebaseAuth.Auth };
