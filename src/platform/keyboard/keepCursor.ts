import type { TextInput } from 'react-native';

/** On a phone, the cursor stays in its place by itself. */
export const keepCursor = (_field: TextInput | null): void => undefined;
