import { deleteApp, initializeApp } from 'firebase/app';
import * as kit from 'firebase/firestore';
import { type DatabaseKit, firebaseDatabase } from '@/platform/firebase/firebaseDatabase';
import { toStored } from '@/platform/firebase/values';
import { databaseContract } from './databaseContract';
import { FIREBASE_CONFIG } from './FIREBASE_CONFIG';

const app = initializeApp({ projectId: FIREBASE_CONFIG.projectId });
afterAll(() => deleteApp(app));

/** The app's lite build of the kit needs a server. The full one has the same rules, and a cache. */
describe('the hosted database’s kit', () => {
  databaseContract(async () => {
    const database = kit.getFirestore(app);
    await kit.disableNetwork(database);
    const offline = {
      ...kit,
      database,
      getDoc: kit.getDocFromCache,
      getDocs: kit.getDocsFromCache,
    };
    return {
      hasServer: false,
      database: firebaseDatabase(FIREBASE_CONFIG, async () => offline as unknown as DatabaseKit),
      // The promise waits for a server, but the data can be read immediately.
      put(path, data, options = {}) {
        void kit.setDoc(kit.doc(database, path), toStored(data, kit) as kit.DocumentData, options);
      },
    };
  });
});
