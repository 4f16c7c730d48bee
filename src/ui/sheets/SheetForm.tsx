/*
 * Asks for a line of text in a sheet, with a submit button and an optional pressable footer below
 * it. The typed text lives in this component and not inside `SheetBase`, and `submit` passes it
 * on, closes the sheet, shows the toast if there is one and puts the keyboard away. While the text
 * is empty, the button is marked inactive.
 */
import { useState } from 'react';

import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';

import { InputLine } from '@/ui/fields/InputLine';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { showToast } from '@/ui/notices/toasts';
import { OKAButton } from '@/ui/OKAButton';
import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';
import { SheetBase, type SheetBaseProps } from './SheetBase';

interface SheetFormProps
  extends Pick<
    SheetBaseProps,
    'modalVisible' | 'setModalVisible' | 'isDark' | 'title' | 'overline' | 'body'
  > {
  /** The initial text. The form keeps what the user types until it unmounts. */
  currentValue?: string;
  placeholder?: string;
  onPressSubmit: (text: string) => void;
  toastMessage?: string;
  /**
   * An empty string also falls back to 'Submit'.
   */
  buttonText?: string;
  footer?: string;
  /**
   * Has an effect only together with `footer`, since the footer text is what gets pressed.
   */
  onPressFooter?: () => void;
}

export function SheetForm({
  currentValue = '',
  placeholder,
  onPressSubmit,
  toastMessage,
  buttonText,
  footer,
  onPressFooter,
  ...base
}: SheetFormProps) {
  // Closing the sheet doesn't reset this as long as `SheetForm` stays mounted: type 'abc', dismiss
  // the sheet, open it again, and the field still holds 'abc'.
  const [text, setText] = useState(currentValue);

  const submit = () => {
    onPressSubmit(text);
    base.setModalVisible(false);
    if (toastMessage) showToast({ body: toastMessage, hasShadow: false });
    dismissKeyboard();
  };

  return (
    <SheetBase {...base}>
      <InputLine
        isDark
        keyboardAppearance={base.isDark ? 'dark' : 'light'}
        numberOfLines={3}
        maxChar={125}
        autoFocus
        blurOnSubmit
        aria-label={base.title}
        placeholder={placeholder}
        value={text}
        onChangeText={setText}
      />
      <OKASpacer.L />
      <OKAButton.Primary isDark={base.isDark} isInactive={text === ''} onPress={submit}>
        {buttonText || 'Submit'}
      </OKAButton.Primary>
      {footer ? (
        <LayoutBox full center paddingBottom="None">
          <OKAText.Desc2 center color={base.isDark ? 'Gravity' : 'Pebble'} onPress={onPressFooter}>
            {footer}
          </OKAText.Desc2>
        </LayoutBox>
      ) : null}
    </SheetBase>
  );
}
