import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { useMe } from '@/data/users/MeContext';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { InstrumentButton } from './InstrumentButton';
import type { StudioForm } from './useStudioForm';

const LONGEST_NOTE = 250;

interface Props {
  form: StudioForm;
  isOpen: boolean;
  onClose: () => void;
}

export function CreateStudioOptionsSheet({ form, isOpen, onClose }: Props) {
  const [instrument = 'music'] = useMe().me.studioMedia;
  const close = () => {
    dismissKeyboard();
    onClose();
  };
  const chooseInstrument = () => {
    close();
    goTo('PersonalizeInstrument', { isDark: true });
  };
  return (
    <OKA.Sheet.Base
      isDark
      modalVisible={isOpen}
      setModalVisible={close}
      title="More studio options"
      buttonText="Continue"
      onPress={close}
      onPressBackground={dismissKeyboard}
    >
      <View style={styles.options}>
        <OKA.TitleBody.H5 isDark title="Audience note" body="Share a few words about your studio" />
        <OKA.Textfield
          isDark
          numberOfLines={1}
          maxChar={LONGEST_NOTE}
          placeholder="Write something here..."
          aria-label="Audience note"
          value={form.bio}
          onChangeText={form.setBio}
        />
        <View style={styles.row}>
          <View style={styles.texts}>
            <OKA.TitleBody.H5
              isDark
              title="Select your instrument"
              body="Choose the instrument you'll be playing"
            />
          </View>
          <InstrumentButton tag={instrument} aria-label="Select your instrument" onPress={chooseInstrument} />
        </View>
        <OKA.Bool
          isDark
          label="Make studio private"
          footer="Only you and people you invite can join your studio. "
          value={form.isPrivate}
          onValueChange={() => form.setIsPrivate(!form.isPrivate)}
        />
      </View>
    </OKA.Sheet.Base>
  );
}

const styles = StyleSheet.create({
  options: { alignSelf: 'stretch', gap: Space.M },
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.M },
  texts: { flex: 1 },
});
