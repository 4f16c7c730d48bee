import { Linking } from 'react-native';

/** Opens the phone's settings for this app, where somebody who has refused a permission can change their mind. */
export const openSettings = (): void => void Linking.openSettings();
