import { getAndroidId as readAndroidId } from 'expo-application';

/** The id that the system gives this installation; null where there is none. */
export const getAndroidId = (): string | null => readAndroidId() || null;
