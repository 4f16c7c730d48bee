import { isAvailableAsync, requestReview } from 'expo-store-review';

export const canAskForReview = (): Promise<boolean> => isAvailableAsync();

/** The store never reports whether the user rated the app. */
export const askForReview = (): Promise<void> => requestReview();
