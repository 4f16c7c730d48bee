export interface FirebaseConfig {
  apiKey: string;
  appId: string;
  projectId: string;
  authDomain: string;
  storageBucket: string;
  /** Region of the server functions. */
  region: string;
  /** Client id for Google sign-in. */
  googleClientId: string;
}
