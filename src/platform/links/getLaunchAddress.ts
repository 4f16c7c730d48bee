import { getInitialURL } from 'expo-linking';

export const getLaunchAddress = (): Promise<string | null> => getInitialURL();
