import type { TextInputProps } from 'react-native';

/** For a field of several lines: the Enter key of a phone's keyboard begins a new one. */
export const sendOnEnter = (_send: () => void): Pick<TextInputProps, 'onKeyPress'> => ({});
