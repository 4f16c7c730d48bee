import AsyncStorage from '@react-native-async-storage/async-storage';
import type { KeyValueStorage } from './KeyValueStorage';

export const deviceStorage: KeyValueStorage = AsyncStorage;
