import { getInitialURL } from 'expo-linking';

/** The address with which the app was opened, if any. */
export const getLaunchAddress = (): Promise<string | null> => getInitialURL();
