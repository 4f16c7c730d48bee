import { StyleSheet, View } from 'react-native';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { formatPluralString } from '@/format/numbers';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';
import { AvatarIcon } from '@/ui/people/AvatarIcon';

interface Props {
  group?: Pick<GroupRecord, 'name' | 'avatarUrl' | 'memberCount' | 'isPublic'>;
  /** For a group's preview. */
  isLarge?: boolean;
  /** For a group's settings. */
  isDetail?: boolean;
}

export function GroupHeader({ group, isLarge, isDetail }: Props) {
  if (!group) return null;
  const isColumn = isLarge || isDetail;
  const Name = OKA.Text[isColumn ? 'H2' : 'H5'];
  const Members = OKA.Text[isColumn ? 'Desc1' : 'Desc2'];
  const width = isLarge ? Width.ImageLL : isDetail ? Width.ImageM : Width.ImageXS;
  return (
    <View style={isColumn ? styles.column : styles.row}>
      <AvatarIcon square uri={group.avatarUrl} width={width} />
      <View style={[styles.texts, isColumn && styles.column]}>
        <Name role="heading" numberOfLines={isColumn ? 3 : 1} center={isColumn}>
          {group.name}
        </Name>
        <Members color="Stone" center={isColumn}>
          {`${isDetail && !group.isPublic ? 'Private group • ' : ''}${formatPluralString(group.memberCount, 'member')}`}
        </Members>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flexShrink: 1, alignItems: 'center', gap: Space.XS },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Space.XS },
  texts: { flexShrink: 1, maxWidth: '100%' },
});
