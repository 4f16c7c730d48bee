// @ts-expect-error The kit exports this to React Native only, and its types leave it out.
import { getReactNativePersistence, type Persistence } from 'firebase/auth';
import { secureStorage } from '../storage/secureStorage';

/** The session lies in the phone's key store; without this it would end with the app. */
export const authPersistence = (): Persistence => getReactNativePersistence(secureStorage);
