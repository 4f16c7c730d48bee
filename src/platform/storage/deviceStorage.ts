import AsyncStorage from '@react-native-async-storage/async-storage';
import type { KeyValueStorage } from './KeyValueStorage';

export const deviceStorage: KeyValueStorage & Pick<typeof AsyncStorage, 'getAllKeys'> = AsyncStorage;
