import { StyleSheet, View } from 'react-native';
import { KeepFocus } from '@/platform/keyboard/KeepFocus';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { getDisplayName } from '@/ui/people/UserName';
import type { UserSummary } from '@/ui/people/UserSummary';

export type Invitee = UserSummary & { username?: string };

interface Props {
  item: Invitee;
  isInvited: boolean;
  onPress: (user: Invitee) => void;
}

/** The search box keeps its focus, since its results would disappear without it. */
export const UserInviteItem = ({ item, isInvited, onPress }: Props) => (
  <KeepFocus>
    <PlainPressable
      role="checkbox"
      aria-checked={isInvited}
      aria-label={getDisplayName(item)}
      onPress={() => onPress(item)}
      style={styles.row}
    >
      <View style={styles.user}>
        <OKA.User cancelNav size="M" user={item} footer={item.username && `@${item.username}`} />
      </View>
      {isInvited && <OKA.Svg icon="Checkmark" small />}
    </PlainPressable>
  </KeepFocus>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.XS },
  user: { flex: 1 },
});
