import { StyleSheet, View } from 'react-native';
import { KeepFocus } from '@/platform/keyboard/KeepFocus';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { getDisplayName } from './UserName';
import type { UserSummary } from './UserSummary';

export type Invitee = UserSummary & { username?: string };

interface Props {
  invitee: Invitee;
  isInvited: boolean;
  onPress: () => void;
}

/** A person to choose from a list. The search field above keeps its focus, so that the list stays as it is. */
export const InviteeRow = ({ invitee, isInvited, onPress }: Props) => (
  <KeepFocus>
    <PlainPressable
      role="checkbox"
      aria-checked={isInvited}
      aria-label={getDisplayName(invitee)}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.user}>
        <OKA.User cancelNav size="M" user={invitee} footer={invitee.username && `@${invitee.username}`} />
      </View>
      {isInvited && <OKA.Svg icon="Checkmark" small />}
    </PlainPressable>
  </KeepFocus>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.XS },
  user: { flex: 1 },
});
