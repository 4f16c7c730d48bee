import { StyleSheet, View } from 'react-native';
import type { PublicGroup } from '@/data/groups/groupLists';
import { formatPluralString } from '@/format/numbers';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { AvatarIcon } from '@/ui/people/AvatarIcon';

interface Props {
  group: PublicGroup;
  isJoined: boolean;
  onToggleJoined: (group: PublicGroup, isJoining: boolean) => Promise<void>;
}

export const SelectGroup = ({ group, isJoined, onToggleJoined }: Props) => {
  const label = isJoined ? 'Joined' : 'Join';
  return (
    <View style={styles.row}>
      <AvatarIcon square uri={group.avatarUrl} width={Space.XXXL} />
      <View style={styles.texts}>
        <OKA.Text.H6 numberOfLines={2}>{group.name}</OKA.Text.H6>
        <OKA.Text.Desc1 color="Pebble">{formatPluralString(group.memberCount, 'member')}</OKA.Text.Desc1>
      </View>
      {/* One button for both states, because it ignores presses while a request is in flight. */}
      <OKA.Button.Tertiary
        isSmall
        buttonType={isJoined ? 'Secondary' : 'Tertiary'}
        aria-label={`${label}: ${group.name}`}
        onPress={() => onToggleJoined(group, !isJoined)}
        buttonStyle={styles.button}
      >
        {label}
      </OKA.Button.Tertiary>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.S },
  texts: { flex: 1, gap: Space.XXS },
  button: { alignSelf: 'center' },
});
