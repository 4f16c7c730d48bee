/*
 * Shows a sheet with a single text field between a Cancel and a Save label. `SheetEdit` only
 * handles visibility, while `EditForm` holds the text being typed and gets a `close` callback to
 * end the sheet. Save hands the text to `onPressSubmit`, closes the sheet and then may show a
 * toast. Cancel only closes, so the typed text is dropped without a call to the caller.
 */
import { useState } from 'react';

import { InputLine } from '@/ui/fields/InputLine';
import { LayoutFlex } from '@/ui/layout/LayoutFlex';
import { showToast } from '@/ui/notices/toasts';
import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';
import { SheetBase, type SheetBaseProps } from './SheetBase';

interface SheetEditProps extends Pick<SheetBaseProps, 'modalVisible' | 'setModalVisible' | 'isDark'> {
  title?: string;
  body?: string;
  currentValue?: string;
  placeholder?: string;
  /**
   * Receives the text exactly as typed, without trimming, and never an empty string.
   */
  onPressSubmit: (text: string) => void;
  toastMessage?: string;
  maxChar?: number;
}

/** Each time the sheet opens, the field starts with the current text. */
export const SheetEdit = ({ modalVisible, setModalVisible, isDark, ...form }: SheetEditProps) => (
  <SheetBase
    modalVisible={modalVisible}
    setModalVisible={setModalVisible}
    isDark={isDark}
    hideTab
    isDisableBackdrop
  >
    <EditForm {...form} isDark={isDark} close={() => setModalVisible(false)} />
  </SheetBase>
);

type EditFormProps = Omit<SheetEditProps, 'modalVisible' | 'setModalVisible'> & { close: () => void };

function EditForm({
  title,
  body,
  currentValue = '',
  placeholder,
  onPressSubmit,
  toastMessage,
  maxChar = 125,
  isDark,
  close,
}: EditFormProps) {
  // Reads `currentValue` only when the form mounts; a value that changes while the user is typing
  // doesn't overwrite the field. This is why the state sits in `EditForm`, inside the sheet, and
  // not in `SheetEdit`.
  const [text, setText] = useState(currentValue);
  const soft = isDark ? 'Gravity' : 'Pebble';

  const save = () => {
    // The keyboard's done key also calls `save`, past the disabled Save label, so empty text has
    // to be stopped here as well. A single space still counts as text.
    if (text === '') return;
    onPressSubmit(text);
    close();
    if (toastMessage) showToast({ body: toastMessage, isDark, hasShadow: false });
  };

  return (
    <>
      <OKASpacer.M />
      <LayoutFlex row align full gap="S">
        <OKAText.Body1 color={soft} onPress={close}>
          Cancel
        </OKAText.Body1>
        <LayoutFlex align shrink style={{ alignSelf: 'center' }}>
          <OKAText.H4 center white={isDark}>
            {title}
          </OKAText.H4>
          {body ? (
            <OKAText.Desc2 center color={soft}>
              {body}
            </OKAText.Desc2>
          ) : null}
        </LayoutFlex>
        <OKAText.Body1 color={soft} isDisabled={text === ''} onPress={save}>
          Save
        </OKAText.Body1>
      </LayoutFlex>
      <OKASpacer.L />
      <InputLine
        isDark={isDark}
        numberOfLines={4}
        maxChar={maxChar}
        autoFocus
        blurOnSubmit
        returnKeyType="done"
        aria-label={title}
        placeholder={placeholder}
        value={text}
        onChangeText={setText}
        onSubmitEditing={save}
      />
      <OKASpacer.S />
    </>
  );
}
