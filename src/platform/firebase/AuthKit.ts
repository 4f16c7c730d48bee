import type * as FirebaseAuth from 'firebase/auth';

/** The SDK, with the one auth instance of the app. */
export type AuthKit = typeof FirebaseAuth & { auth: FirebaseAuth.Auth };
