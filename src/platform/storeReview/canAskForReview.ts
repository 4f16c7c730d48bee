import { isAvailableAsync } from 'expo-store-review';

/** Whether the store lets people rate the app from within it on this device. */
export const canAskForReview = (): Promise<boolean> => isAvailableAsync();
