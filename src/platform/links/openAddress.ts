import { Linking } from 'react-native';

export const openAddress = (address: string): Promise<void> => Linking.openURL(address);
