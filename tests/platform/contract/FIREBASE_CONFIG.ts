import type { FirebaseConfig } from '@/platform/firebase/openProject';

/** The emulators accept any key, and keep the data of a "demo" project on this machine. */
export const FIREBASE_CONFIG: FirebaseConfig = {
  apiKey: 'demo',
  appId: 'demo',
  projectId: 'demo-virel',
  authDomain: 'demo-virel.firebaseapp.com',
  storageBucket: 'demo-virel.appspot.com',
  region: 'us-central1',
  googleClientId: '',
};
