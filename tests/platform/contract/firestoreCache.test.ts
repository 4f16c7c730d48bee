import { deleteApp, initializeApp } from 'firebase/app';
import * as kit from 'firebase/firestore';
import { type DatabaseKit, firebaseDatabase } from '@/platform/firebase/firebaseDatabase';
import { toStored } from '@/platform/firebase/values';
import { databaseContract } from './databaseContract';
import { FIREBASE_CONFIG } from './FIREBASE_CONFIG';

const app = initializeApp({ projectId: FIREBASE_CONFIG.projectId });
afterAll(() => deleteApp(app));

/** The kit's larger sister answers from its memory, so its own rules hold, and no server is needed. */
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
      // Its promise waits for a server; what it wrote can be read at once.
      put(path, data, options = {}) {
        void kit.setDoc(kit.doc(database, path), toStored(data, kit) as kit.DocumentData, options);
      },
    };
  });
});
