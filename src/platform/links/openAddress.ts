import { Linking } from 'react-native';

/** Opens an address in the browser or in the app that is registered for it. */
export const openAddress = (address: string): Promise<void> => Linking.openURL(address);
