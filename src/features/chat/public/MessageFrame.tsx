import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { IMG_SYSTEM } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { TapArea } from '@/ui/controls/TapArea';
import { OKA } from '@/ui/OKA';
import { getSpokenName } from '@/ui/people/UserName';
import type { UserSummary } from '@/ui/people/UserSummary';
import { AdminBadge } from './AdminBadge';

interface Props {
  sender: UserSummary;
  time: string;
  isAdmin?: boolean;
  isHighlight?: boolean;
  /** Follows another message of the same sender, whose name and picture are left out here. */
  isGrouped?: boolean;
  /** Shows the time below the name instead of beside it. */
  isTimeBelow?: boolean;
  onNavUser?: (uid: string) => void;
  children: ReactNode;
}

export function MessageFrame({
  sender,
  time,
  isAdmin,
  isHighlight,
  isGrouped,
  isTimeBelow,
  onNavUser,
  children,
}: Props) {
  const { uid, avatarUrl, isRedacted } = sender;
  const name = getSpokenName(sender);
  const showSender = onNavUser && (() => onNavUser(uid));
  const when = <OKA.Text.Desc2 color={isHighlight ? 'Stone' : 'Pebble'}>{time}</OKA.Text.Desc2>;
  return (
    <View style={styles.row}>
      <View style={styles.picture}>
        {!isGrouped && (
          <OKA.Avatar
            uri={isRedacted ? IMG_SYSTEM.Redacted : avatarUrl}
            width={Width.ImageXS}
            onPress={showSender}
            aria-label={name ? `Profile of ${name}` : 'Profile'}
          />
        )}
      </View>
      <View style={styles.texts}>
        {!isGrouped && (
          <TapArea onPress={showSender} style={styles.heading}>
            <OKA.UserName start user={sender} size="H6" />
            {isAdmin && <AdminBadge isHighlight={isHighlight} />}
            {!isTimeBelow && when}
          </TapArea>
        )}
        {isTimeBelow && when}
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Space.S },
  picture: { width: Width.ImageXS },
  texts: { flex: 1, gap: Space.XXS },
  heading: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    flexWrap: 'wrap',
    columnGap: Space.XS,
  },
});
