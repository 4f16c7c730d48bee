import type { ReactNode } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { formatDayTime } from '@/format/dates';
import { formatPluralString } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { useTimeText } from '@/ui/dates/useTimeText';
import { OKA } from '@/ui/OKA';
import { NAME_LINES } from '@/ui/texts/NAME_LINES';
import { AvatarIcon } from './AvatarIcon';

export type CardGroupRecord = Pick<GroupRecord, 'name' | 'avatarUrl' | 'isPublic' | 'memberCount'> & {
  id?: string;
  /** Pinned to the top by the user. */
  isStar?: boolean;
  lastMessageTime?: Date;
};

interface Props {
  group: CardGroupRecord;
  width?: DimensionValue;
  /** The newest message, shown instead of the number of members. */
  body?: string;
  isUnread?: boolean;
  /** Replaces opening the group. */
  onNavGroup?: () => void;
  /** Shown at the right end. */
  children?: ReactNode;
}

export function CardGroup({
  group,
  width = Width.Screen,
  body,
  isUnread = false,
  onNavGroup,
  children,
}: Props) {
  const { id, name, avatarUrl, isPublic, memberCount, isStar, lastMessageTime } = group;
  const time = useTimeText((now) =>
    body && lastMessageTime ? ` •  ${formatDayTime(lastMessageTime, now)}` : '',
  );
  const line = body === undefined ? formatPluralString(memberCount, 'member') : body;
  return (
    <PlainPressable
      aria-label={[name, isUnread && 'unread', line && `${line}${time}`].filter(Boolean).join(', ')}
      onPress={onNavGroup ?? (() => id && goTo('GroupPreview', { groupId: id }))}
      style={[styles.row, { width }]}
    >
      <AvatarIcon square uri={avatarUrl} width={Width.ImageM} icon="LockSimple_XS" showIcon={!isPublic} />
      <View style={styles.texts}>
        <View style={styles.name}>
          <OKA.Text.Body1 shrink bold={isUnread} numberOfLines={NAME_LINES}>
            {name}
          </OKA.Text.Body1>
          {isStar && <OKA.Svg icon="Pin_XS" xs color="Pebble" />}
          {isUnread && <View style={styles.dot} />}
        </View>
        <View style={styles.line}>
          <OKA.Text.Desc1 shrink bold={isUnread} color={isUnread ? 'Carbon' : 'Pebble'} numberOfLines={1}>
            {line}
          </OKA.Text.Desc1>
          {time !== '' && (
            <OKA.Text.Desc1 bold={isUnread} color={isUnread ? 'Carbon' : 'Pebble'}>
              {time}
            </OKA.Text.Desc1>
          )}
        </View>
      </View>
      {children}
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.M },
  texts: { flex: 1, gap: Space.XXXS },
  name: { flexDirection: 'row', alignItems: 'center', gap: Space.XXS },
  dot: {
    width: Width.Dot - 4,
    height: Width.Dot - 4,
    borderRadius: Radius.Round,
    backgroundColor: Colors.CosmicHaze,
  },
  line: { flexDirection: 'row' },
});
