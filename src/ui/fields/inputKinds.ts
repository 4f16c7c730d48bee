import type { KeyboardTypeOptions, TextInputProps } from 'react-native';

import { isEmail } from '@/format/emailAddresses';
import { REGEX_NUMBER, REGEX_URL } from './patterns';

export type InputType = 'email' | 'number' | 'password';

interface InputKind {
  settings?: TextInputProps;
  isValid?: (text: string) => boolean;
  errorText?: string;
}

const kinds = {
  email: {
    settings: { autoComplete: 'email', autoCapitalize: 'none', keyboardType: 'email-address' },
    isValid: isEmail,
    errorText: 'Please enter a valid email',
  },
  number: {
    settings: { keyboardType: 'numeric' },
    isValid: (text) => REGEX_NUMBER.test(text),
  },
  password: {},
  url: {
    isValid: (text) => REGEX_URL.test(text),
    errorText: 'Please enter a valid URL',
  },
  plain: {},
} as const satisfies Record<string, InputKind>;

/** The keyboard settings of a kind of field, and how its text is validated when it loses the focus. */
export const getInputKind = (type?: InputType, keyboardType?: KeyboardTypeOptions): InputKind =>
  kinds[keyboardType === 'url' ? 'url' : (type ?? 'plain')];
