import { StyleSheet, View } from 'react-native';
import type { GroupForYou } from '@/data/groups/groupsForYou';
import { formatPluralString } from '@/format/numbers';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { AvatarIcon } from '@/ui/people/AvatarIcon';

interface Props {
  group: GroupForYou;
  /** Joined on this page. Only such a group can be left here. */
  isJoined: boolean;
  onToggleJoined: (group: GroupForYou, isJoining: boolean) => Promise<void>;
}

export const SelectGroup = ({ group, isJoined, onToggleJoined }: Props) => {
  const isIn = isJoined || group.isMember;
  const label = isIn ? 'Joined' : 'Join';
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
        isInactive={group.isMember}
        buttonType={isIn ? 'Secondary' : 'Tertiary'}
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
