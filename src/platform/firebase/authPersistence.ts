// @ts-expect-error The SDK exports this to React Native only, and its types leave it out.
import { getReactNativePersistence, type Persistence } from 'firebase/auth';
import { secureStorage } from '../storage/secureStorage';

/** Keeps the session in the phone's key store; by default, it would end with the app. */
export const authPersistence = (): Persistence => getReactNativePersistence(secureStorage);
