import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { closePage, frontRouteKey } from '@/base/navigation/navigate';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { Space } from '@/theme/Space';
import { KeyboardPage } from '@/ui/layout/KeyboardPage';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';

const LONGEST_USERNAME = 15;
const DAYS_BETWEEN_USERNAMES = 14;

export function ProfileUsernameScreen() {
  const { key } = useRoute();
  const { username } = useMe().me;
  const [text, setText] = useState(username);
  const [error, setError] = useState('');
  const { onUpdateUsername } = useUserUpdate();
  const { onShowError, onShowToast } = useToasts();

  const changeText = (typed: string) => {
    setText(typed.replace(/[^A-Za-z0-9_]+/g, ''));
    setError('');
  };
  const save = async () => {
    const outcome = await onUpdateUsername(text);
    if (outcome === 'failed') return onShowError('Unable to update username');
    if (outcome !== 'written') return setError(outcome.error);
    onShowToast('Username updated');
    if (frontRouteKey() !== key) return;
    dismissKeyboard();
    closePage();
  };

  return (
    <OKA.Screen>
      <OKA.NavTop noScroll />
      <KeyboardPage>
        <OKA.Scroll contentContainerStyle={styles.content}>
          <OKA.Text.H2>Edit username</OKA.Text.H2>
          <OKA.Text.H5>Username</OKA.Text.H5>
          <View>
            <OKA.Textfield
              aria-label="Username"
              placeholder="@username"
              autoCapitalize="none"
              autoCorrect={false}
              maxChar={LONGEST_USERNAME}
              value={text}
              onChangeText={changeText}
              isError={error !== ''}
              errorMessage={error}
            />
          </View>
          <OKA.Text.Desc1 color="Pebble">
            {`Usernames can only be changed once every ${DAYS_BETWEEN_USERNAMES} days.`}
          </OKA.Text.Desc1>
          <OKA.Button.Primary
            disabled={error !== '' || text === '' || text.toLowerCase() === username}
            onPress={save}
          >
            Save
          </OKA.Button.Primary>
        </OKA.Scroll>
      </KeyboardPage>
    </OKA.Screen>
  );
}

const styles = StyleSheet.create({ content: { gap: Space.M, padding: Space.M } });
