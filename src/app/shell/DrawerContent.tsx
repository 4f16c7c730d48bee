import {
  type DrawerContentComponentProps,
  DrawerContentScrollView,
  useDrawerStatus,
} from '@react-navigation/drawer';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppVersionString } from '@/app/base/AppVersion';
import { goTo } from '@/app/base/navigation/navigate';
import { track } from '@/app/base/tracking/track';
import { signOut } from '@/app/common/signOut';
import { useMe } from '@/data/users/MeContext';
import { useDockedStudio } from '@/studio/engine/public/useDockedStudio';
import { OKA } from '@/ui/OKA';
import { Space } from '@/ui/theme/Space';
import { Width } from '@/ui/theme/Width';

/** What the side drawer shows. */
export function DrawerContent(props: DrawerContentComponentProps) {
  const insets = useSafeAreaInsets();
  const isClosed = useDrawerStatus() === 'closed'; // it then waits beside the screen
  const { leaveStudio } = useDockedStudio();
  const [isLeaving, setLeaving] = useState(false);
  const leave = async () => {
    setLeaving(true);
    leaveStudio(); // while the services still know who leaves
    await signOut();
    setLeaving(false);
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
      <OKA.Box full padding="L" onPress={leave} aria-busy={isLeaving}>
        <OKA.Text.Body1>{isLeaving ? 'Signing out…' : 'Sign out'}</OKA.Text.Body1>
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
