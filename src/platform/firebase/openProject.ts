import type { FirebaseApp } from 'firebase/app';
import type { FirebaseConfig } from './FirebaseConfig';

/** Loads the SDKs, which share one Firebase app. */
export async function openProject({ region, googleClientId, ...config }: FirebaseConfig) {
  const kits = await import('./kits');
  const project: FirebaseApp = kits.app.getApps()[0] ?? kits.app.initializeApp(config);
  return { ...kits, project };
}
