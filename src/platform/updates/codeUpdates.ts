import { checkForUpdateAsync, fetchUpdateAsync, isEnabled } from 'expo-updates';

/** Whether there is newer code for this build of the app. */
export const checkForUpdate = async (): Promise<boolean> =>
  isEnabled && (await checkForUpdateAsync()).isAvailable;

/** Downloads the newer code; it runs from the next start on. */
export const downloadUpdate = async (): Promise<void> => void (await fetchUpdateAsync());
