/*
 * Draws a pressable row for a group: avatar, name, member count and whatever the caller puts at
 * the right end. A press runs the caller's handler if there is one and otherwise opens the group's
 * preview, provided the record has an id.
 */
import type { ReactNode } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { goTo } from '@/app/base/navigation/navigate';
import { formatPluralString } from '@/data/format/formatPluralString';
import type { GroupRecord } from '@/data/groups/contract/GroupRecord';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { AvatarIcon } from '@/ui/people/AvatarIcon';
import { Space } from '@/ui/theme/Space';
import { Width } from '@/ui/theme/Width';

/**
 * Only the fields the row draws are required, so a caller can pass a group without having its
 * whole record.
 */
export type CardGroupRecord = Pick<GroupRecord, 'name' | 'avatarUrl' | 'isPublic' | 'memberCount'> & {
  /**
   * Without an id and without `onNavGroup`, a press does nothing.
   */
  id?: string;
  /** The user keeps it on top. */
  isStar?: boolean;
};

interface Props {
  group: CardGroupRecord;
  width?: DimensionValue;
  /** Instead of opening the group. */
  onNavGroup?: () => void;
  /** At the right end. */
  children?: ReactNode;
}

/** A group in a list. */
export function CardGroup({ group, width = Width.Screen, onNavGroup, children }: Props) {
  const { id, name, avatarUrl, isPublic, memberCount, isStar } = group;
  // Used for both the visible line and the row's accessibility label, so the two can't drift
  // apart.
  const members = formatPluralString(memberCount, 'member');
  return (
    <PlainPressable
      aria-label={`${name}, ${members}`}
      onPress={onNavGroup ?? (() => id && goTo('GroupPreview', { groupId: id }))}
      style={[styles.row, { width }]}
    >
      <AvatarIcon square uri={avatarUrl} width={Width.ImageM} icon="LockSimple_XS" showIcon={!isPublic} />
      <View style={styles.texts}>
        <View style={styles.name}>
          <OKA.Text.Body1 shrink numberOfLines={1}>
            {name}
          </OKA.Text.Body1>
          {isStar && <OKA.Svg icon="Pin_XS" xs color="Pebble" />}
        </View>
        <OKA.Text.Desc1 color="Pebble" numberOfLines={1}>
          {members}
        </OKA.Text.Desc1>
      </View>
      {children}
    </PlainPressable>
  );
}

/**
 * `texts` takes the width left over by the avatar and the children, which pushes the children to
 * the right edge and makes a long name shrink to one line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.M },
  texts: { flex: 1, gap: Space.XXXS },
  name: { flexDirection: 'row', alignItems: 'center', gap: Space.XXS },
});
