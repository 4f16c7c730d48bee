import { requestReview } from 'expo-store-review';

/** Shows the store's own rating prompt; whether the user rates is never told. */
export const askForReview = (): Promise<void> => requestReview();
