import { checkForUpdateAsync, fetchUpdateAsync, isEnabled, reloadAsync, updateId } from 'expo-updates';

/** Changes with each build and each over-the-air update; empty if updates are switched off. */
export const codeId: string = updateId ?? '';

export const checkForUpdate = async (): Promise<boolean> =>
  isEnabled && (await checkForUpdateAsync()).isAvailable;

/** The downloaded code runs from the next start on. */
export const downloadUpdate = async (): Promise<void> => void (await fetchUpdateAsync());

export const reloadApp = (): Promise<void> => reloadAsync();

/** A phone has the code of all pages in the app, so a reload can't bring any that is missing. */
export const reloadForMissingCode = async (_isAllowed: (isUpdated: boolean) => boolean): Promise<boolean> =>
  false;
