import { Linking } from 'react-native';

/** Opens the phone's settings for this app, where a refused permission can still be given. */
export const openSettings = (): void => void Linking.openSettings();
