import { isAvailableAsync } from 'expo-store-review';

export const canAskForReview = (): Promise<boolean> => isAvailableAsync();
