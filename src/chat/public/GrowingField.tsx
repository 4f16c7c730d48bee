import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { sendOnEnter } from '@/platform/keyboard/sendOnEnter';
import { Colors } from '@/ui/theme/Colors';
import { Font } from '@/ui/theme/Font';
import { fontFamilies } from '@/ui/theme/fontFamilies';
import { noOutline } from '@/ui/theme/noOutline';

type Props = Omit<TextInputProps, 'multiline' | 'onKeyPress' | 'placeholderTextColor'> & {
  ref?: Ref<TextInput>;
  /** The Enter key, where a message is written on a real keyboard. */
  onSend: () => void;
  /** Scrolls beyond it. */
  maxHeight: number;
};

/** The text field of a chat, as high as what is written in it. */
export const GrowingField = ({ onSend, maxHeight, style, ...field }: Props) => (
  <TextInput
    multiline
    placeholderTextColor={Colors.Gravity}
    aria-label="Chat input field"
    accessibilityHint="Type your message here"
    {...sendOnEnter(onSend)}
    {...field}
    style={[styles.field, { maxHeight }, style]}
  />
);

const styles = StyleSheet.create({
  field: {
    flex: 1,
    paddingVertical: 0,
    color: Colors.Carbon,
    fontFamily: fontFamilies.body,
    fontSize: Font.Body2.Size,
    lineHeight: 1.2 * Font.Body2.Size,
    textAlignVertical: 'center',
    ...noOutline,
    // a browser's field has two lines otherwise
    ...({ fieldSizing: 'content' } as object),
  },
});
