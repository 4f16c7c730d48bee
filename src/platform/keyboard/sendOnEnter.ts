import type { TextInputProps } from 'react-native';

/** In a multi-line field, the Enter key of a phone's keyboard starts a new line. */
export const sendOnEnter = (_send: () => void): Pick<TextInputProps, 'onKeyPress'> => ({});
