import { StyleSheet, TextInput, View } from 'react-native';
import { useAnnounced } from '@/platform/announcements/useAnnounced';
import { Colors } from '@/theme/Colors';
import { Font } from '@/theme/Font';
import { fontFamilies } from '@/theme/fontFamilies';
import { noOutline } from '@/theme/noOutline';
import { Space } from '@/theme/Space';
import { extendField } from '@/ui/fields/fieldSizes';
import { OKA } from '@/ui/OKA';
import { type GroupNameError, getGroupNameError } from './getGroupNameError';

const TEXTS: Record<GroupNameError, string> = {
  length: 'Group name is too long',
  emoji: 'For not very fun reasons, group names can’t contain emoji.',
};

interface Props {
  value: string;
  onChangeText: (name: string) => void;
  error: GroupNameError | undefined;
  setError: (error: GroupNameError | undefined) => void;
}

/** The font size shrinks as the name grows. */
export function GroupNameInput({ value, onChangeText, error, setError }: Props) {
  const { Size, Line } = Font[value.length <= 18 ? 'H1' : value.length <= 25 ? 'H2' : 'H3'];
  const isTooLong = error === 'length';
  useAnnounced(error && TEXTS[error]);
  const change = (name: string) => {
    const found = getGroupNameError(name);
    setError(found);
    if (found !== 'length') onChangeText(name);
  };
  return (
    <View style={styles.column}>
      <TextInput
        autoFocus
        aria-label="Group name"
        placeholder="New group"
        placeholderTextColor={Colors.Pebble}
        returnKeyType="done"
        value={value}
        onChangeText={change}
        selectionColor={isTooLong ? Colors.Ruby : Colors.Ocean}
        style={[
          styles.field,
          { color: isTooLong ? Colors.Ruby : Colors.Carbon, fontSize: Size, lineHeight: Line },
          extendField(Line),
        ]}
      />
      {error && (
        <OKA.Text.Desc2 center color="Ruby">
          {TEXTS[error]}
        </OKA.Text.Desc2>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', gap: Space.XS },
  field: { width: '100%', textAlign: 'center', fontFamily: fontFamilies.title, ...noOutline },
});
