import type { FirebaseApp } from 'firebase/app';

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

/** Loads the SDKs, which share one Firebase app. */
export async function openProject({ region, googleClientId, ...config }: FirebaseConfig) {
  const kits = await import('./kits');
  const project: FirebaseApp = kits.app.getApps()[0] ?? kits.app.initializeApp(config);
  return { ...kits, project };
}
