import { reloadAsync } from 'expo-updates';

export const reloadApp = (): Promise<void> => reloadAsync();
