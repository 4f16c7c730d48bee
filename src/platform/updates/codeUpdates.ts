import { checkForUpdateAsync, fetchUpdateAsync, isEnabled } from 'expo-updates';

export const checkForUpdate = async (): Promise<boolean> =>
  isEnabled && (await checkForUpdateAsync()).isAvailable;

/** The downloaded code runs from the next start on. */
export const downloadUpdate = async (): Promise<void> => void (await fetchUpdateAsync());
