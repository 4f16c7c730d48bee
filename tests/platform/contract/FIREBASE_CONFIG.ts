import type { FirebaseConfig } from '@/platform/firebase/FirebaseConfig';

/** The emulators take any key, and keep what belongs to a "demo" project on this machine. */
export const FIREBASE_CONFIG: FirebaseConfig = {
  apiKey: 'demo',
  appId: 'demo',
  projectId: 'demo-virel',
  authDomain: 'demo-virel.firebaseapp.com',
  storageBucket: 'demo-virel.appspot.com',
  region: 'us-central1',
  googleClientId: '',
};
