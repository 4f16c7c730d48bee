import type { TextInputProps } from 'react-native';

interface Options {
  /** For a field that also sends on a phone, by its `submitBehavior`. */
  isAlsoOnScreen?: boolean;
}

/** In a multi-line field, the Enter key of a phone's keyboard starts a new line. */
export const sendOnEnter = (
  _send: () => void,
  _options?: Options,
): Pick<TextInputProps, 'onKeyPress'> => ({});
