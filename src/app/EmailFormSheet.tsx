import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { noop } from '@/base/noop';
import { useSheetTurn } from '@/common/useSheetTurn';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { isEmail } from '@/format/emailAddresses';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { OKA } from '@/ui/OKA';

/** Asks for an email address if the account has none. It can't be dismissed. A deleted account is being signed out. */
export function EmailFormSheet() {
  const { me } = useMe();
  const { bottom } = useSafeAreaInsets();
  const isVisible = useSheetTurn(me.email === '' && !me.isDeleted);
  return (
    <OKA.Sheet.Base
      isDisableSwipe
      isDisableBackdrop
      hideTab
      modalVisible={isVisible}
      setModalVisible={noop}
      style={{ paddingBottom: bottom }}
    >
      <EmailForm />
    </OKA.Sheet.Base>
  );
}

function EmailForm() {
  const { onUpdateBasic } = useUserUpdate();
  const [text, setText] = useState('');
  const [isDisabled, setDisabled] = useState(false);
  const [error, setError] = useState('');

  const store = async (address: string) => {
    if ((await onUpdateBasic(address, 'email')) !== 'failed') return;
    setError('Unable to save your changes');
    setDisabled(false);
  };
  const submit = () => {
    setDisabled(true);
    if (!isEmail(text)) {
      setError('Please enter a valid email');
      return undefined;
    }
    dismissKeyboard();
    return store(text.trim());
  };
  return (
    <>
      <OKA.Space.M />
      <OKA.Text.H2>Email address</OKA.Text.H2>
      <OKA.Space.S />
      <OKA.Text.Body2 color="Pebble">No email found. Please enter your email to continue.</OKA.Text.Body2>
      <OKA.Space.M />
      <OKA.Textfield
        type="email"
        keyboardType="email-address"
        aria-label="Email address"
        placeholder="clara@example.com"
        value={text}
        onChangeText={(changed) => {
          setText(changed);
          setDisabled(false);
          setError('');
        }}
        onSubmitEditing={submit}
        isError={error !== ''}
        errorMessage={error || undefined}
      />
      <OKA.Space.LL />
      <OKA.Button.Primary disabled={isDisabled} onPress={submit}>
        Save email
      </OKA.Button.Primary>
    </>
  );
}
