import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { IMG_ONBOARD } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { LoadingList } from '@/ui/lists/LoadingList';
import { OKA } from '@/ui/OKA';

interface Props {
  /** Whether the address book may be read. */
  isAllowed: boolean;
  isLoading: boolean;
  onFindContacts: () => unknown;
}

export const MakeFriendsHeader = ({ isAllowed, isLoading, onFindContacts }: Props) => (
  <View style={styles.header}>
    <OKA.Text.H1>Make friends ✨</OKA.Text.H1>
    {isAllowed ? (
      <Action
        uri={IMG_ONBOARD.FindFriends}
        title="Invite friends"
        body="We'll tell you when they join"
        onPress={() => goTo('InviteFriendsScreen')}
      />
    ) : (
      <Action
        uri={IMG_ONBOARD.FriendInvite}
        title="Find contacts"
        body="Find your friends on Virel."
        // Not awaited: the permission dialog may stay unanswered, and the button must remain usable.
        onPress={() => void onFindContacts()}
      />
    )}
    {isLoading && <LoadingList count={3} height={Space.XXL} />}
  </View>
);

interface ActionProps {
  uri: string;
  title: string;
  body: string;
  onPress: PressHandler;
}

const Action = ({ uri, title, body, onPress }: ActionProps) => (
  <PlainPressable aria-label={`${title}. ${body}`} onPress={onPress} style={styles.action}>
    <OKA.Image asset={{ uri }} width={Space.XXXL} height={Space.XXXL} />
    <View style={styles.texts}>
      <OKA.Text.H5>{title}</OKA.Text.H5>
      <OKA.Text.Desc1 color="Pebble">{body}</OKA.Text.Desc1>
    </View>
    <OKA.Svg small icon="ChevronRight_S" color="Gravity" />
  </PlainPressable>
);

const styles = StyleSheet.create({
  header: { gap: Space.M, paddingTop: Space.L, paddingBottom: Space.M },
  action: { flexDirection: 'row', alignItems: 'center', gap: Space.S },
  texts: { flex: 1, gap: Space.XXS },
});
