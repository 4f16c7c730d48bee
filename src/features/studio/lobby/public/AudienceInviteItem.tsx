import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

interface Props {
  item: PublicUser;
  /** Ids of the users who are selected or already invited. */
  studioInvites: readonly string[];
  onPressAddInvite: (friend: PublicUser) => unknown;
  /** A press on the row selects or deselects the friend. Otherwise a button sends the invitation at once. */
  isMultipleSelect?: boolean;
  /** Selected together with everyone else, so that a press has no effect. */
  isDisabled?: boolean;
  /** Nobody can be invited to a demo. */
  isDemo?: boolean;
}

export const AudienceInviteItem = memo(function AudienceInviteItem({
  item,
  studioInvites,
  onPressAddInvite,
  isMultipleSelect,
  isDisabled = false,
  isDemo,
}: Props) {
  const isInvited = isDisabled || studioInvites.includes(item.uid);
  const press = () => onPressAddInvite(item);
  const friend = (
    <View style={styles.friend}>
      <OKA.User isDark cancelNav user={item} size="M" footer={item.username && `@${item.username}`} />
    </View>
  );
  if (isMultipleSelect) {
    return (
      <PlainPressable
        role="checkbox"
        aria-checked={isInvited}
        aria-label={item.name}
        disabled={isDisabled}
        onPress={press}
        style={styles.row}
      >
        {friend}
        {isInvited && <OKA.Svg icon="Checkmark_S" small color="Gravity" />}
      </PlainPressable>
    );
  }
  return (
    <View style={[styles.row, (isInvited || isDemo) && styles.off]}>
      {friend}
      {isInvited || isDemo ? (
        <OKA.Text.Desc2 color="Gravity">{isDemo ? 'Invite' : 'Invited'}</OKA.Text.Desc2>
      ) : (
        <OKA.Button.Tertiary isDark isSmall aria-label={`Invite ${item.name}`} onPress={press}>
          Invite
        </OKA.Button.Tertiary>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.S, minHeight: 40 },
  friend: { flex: 1 },
  off: { opacity: 0.4 },
});
