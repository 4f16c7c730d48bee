/** Which project serves the app, and how it is reached. */
export interface FirebaseConfig {
  apiKey: string;
  appId: string;
  projectId: string;
  authDomain: string;
  storageBucket: string;
  /** Of the server functions. */
  region: string;
  /** For Google's sign-in page. */
  googleClientId: string;
}
