/*
 * Runs the shared tests of accounts, database, files and functions against the app's own local
 * server. One server is started for the whole file, and each test signs in to it or creates a
 * device of its own.
 */
import { LocalConnection } from '@/platform/local/LocalConnection';
import { localFiles, localFunctions } from '@/platform/local/localRequests';
import { device, signIn, start } from '../../services/support/device';
import { authContract } from './authContract';
import { databaseContract } from './databaseContract';
import { filesContract } from './filesContract';
import { functionsContract } from './functionsContract';

/**
 * This is a promise, so every use has to await it before reading the address.
 */
const services = start();

describe('the local services', () => {
  authContract(async (storage) => device((await services).url, storage).auth);

  databaseContract(async () => {
    const { database } = await signIn((await services).url, 'selma');
    // The tests call put without its object, so database.set must work without "this".
    return { database, put: database.set, hasServer: true };
  });

  filesContract(async () => {
    const { url } = await services;
    return { files: localFiles((await signIn(url, 'selma')).connection), url };
  });

  functionsContract(
    async () => {
      // Both come from one device, so the functions know the session that signIn creates.
      const { functions, auth } = device((await services).url);
      return { functions, signIn: () => auth.signIn('selma@virel.example', 'practice') };
    },
    () => localFunctions(new LocalConnection('http://127.0.0.1:9')),
  );
});
