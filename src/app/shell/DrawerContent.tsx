import {
  type DrawerContentComponentProps,
  DrawerContentScrollView,
  useDrawerStatus,
} from '@react-navigation/drawer';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppVersionString } from '@/app/base/AppVersion';
import { goTo } from '@/app/base/navigation/navigate';
import { logout } from '@/app/base/session/logout';
import { track } from '@/app/base/tracking/track';
import { useMe } from '@/data/users/MeContext';
import { useDockedStudio } from '@/studio/engine/public/useDockedStudio';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { Space } from '@/ui/theme/Space';
import { Width } from '@/ui/theme/Width';

/** What the side drawer shows. */
export function DrawerContent(props: DrawerContentComponentProps) {
  const insets = useSafeAreaInsets();
  const isClosed = useDrawerStatus() === 'closed'; // it then waits beside the screen
  const { leaveStudio } = useDockedStudio();
  const { onShowError } = useToasts();
  const signOut = async () => {
    leaveStudio(); // while the services still know who leaves
    if (!(await logout())) onShowError('Unable to sign out. Please check your connection and try again.');
  };
  return (
    <DrawerContentScrollView
      {...props}
      aria-hidden={isClosed}
      contentContainerStyle={[
        styles.panel,
        { paddingTop: insets.top + Space.M, paddingBottom: insets.bottom + Space.L },
      ]}
    >
      <OKA.Svg
        icon="X"
        aria-label="Close"
        onPress={() => props.navigation.closeDrawer()}
        style={styles.close}
      />
      <OwnProfile />
      <OKA.Flex withGrow />
      <OKA.Line color="Clay" />
      <OKA.Box full padding="L" onPress={signOut}>
        <OKA.Text.Body1>Sign out</OKA.Text.Body1>
      </OKA.Box>
      <OKA.Text.Desc2 center color="Gravity">
        {AppVersionString}
      </OKA.Text.Desc2>
    </DrawerContentScrollView>
  );
}

function OwnProfile() {
  const { me } = useMe();
  const open = () => {
    track('Profile Viewed', { is_mine: true, source: 'drawer' });
    goTo('Profile', { userId: me.uid });
  };
  return (
    <OKA.Box full center padding="M" aria-label={`${me.name}, view profile`} onPress={open}>
      <OKA.Avatar uri={me.avatarUrl} width={Width.ImageXL} />
      <OKA.Space.M />
      <OKA.UserName user={me} size="H2" center />
      <OKA.Space.XXS />
      <OKA.Text.Desc1 color="Pebble">{`@${me.username}`}</OKA.Text.Desc1>
      <OKA.Space.S />
      <OKA.Text.Body2 bold color="Ocean">
        View profile
      </OKA.Text.Body2>
    </OKA.Box>
  );
}

const styles = StyleSheet.create({
  panel: { flexGrow: 1, paddingStart: 0, paddingEnd: 0 },
  close: { alignSelf: 'flex-end', marginRight: Space.M },
});
