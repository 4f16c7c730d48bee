import { requestReview } from 'expo-store-review';

/** The store never reports whether the user rated the app. */
export const askForReview = (): Promise<void> => requestReview();
