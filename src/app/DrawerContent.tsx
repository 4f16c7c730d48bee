import {
  type DrawerContentComponentProps,
  DrawerContentScrollView,
  useDrawerStatus,
} from '@react-navigation/drawer';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppVersionString } from '@/base/AppVersion';
import { goTo } from '@/base/navigation/navigate';
import { URL_GUIDE, URL_NOTES } from '@/base/pages';
import { track } from '@/base/tracking/track';
import { useDeveloperMode } from '@/common/DeveloperModeContext';
import { signOut } from '@/common/signOut';
import { usePlayStatsQuery } from '@/data/progress/practiceStats';
import { useMe } from '@/data/users/MeContext';
import { useReportABugMenu } from '@/features/settings/public/useReportABugMenu';
import { useDockedStudio } from '@/features/studio/engine/public/studioHooks';
import { CoverableView } from '@/platform/cover/CoverableView';
import { takeFocus } from '@/platform/cover/takeFocus';
import { codeId } from '@/platform/updates/updates';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { Space } from '@/theme/Space';
import { FINGER } from '@/theme/touchSizes';
import { Width } from '@/theme/Width';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { OKA } from '@/ui/OKA';
import { AvatarStreakPill } from '@/ui/people/AvatarStreakPill';
import { handleHref } from '@/ui/texts/handleHref';

export function DrawerContent(props: DrawerContentComponentProps) {
  const insets = useSafeAreaInsets();
  const { role } = useMe().me;
  const { isDeveloperMode } = useDeveloperMode();
  const { handleReportABug } = useReportABugMenu();
  const isClosed = useDrawerStatus() === 'closed'; // a closed drawer stays mounted beside the screen
  const panel = useRef<View>(null);
  useEffect(() => (isClosed ? undefined : takeFocus(panel.current)), [isClosed]);
  const { leaveStudio } = useDockedStudio();
  const [isLeaving, setLeaving] = useState(false);
  const leave = async () => {
    setLeaving(true);
    leaveStudio(); // while the user is still signed in
    await signOut();
    setLeaving(false);
  };
  return (
    <CoverableView isCovered={isClosed} style={styles.full}>
      <View ref={panel} collapsable={false} role="group" aria-label="Menu" style={styles.full}>
        <DrawerContentScrollView
          {...props}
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
          <DrawerItem
            iconType="BookWithBookmark_S"
            label="Community guidelines"
            onPress={() => handleHref(URL_GUIDE)}
          />
          <DrawerItem iconType="Wrench" label="Release notes" onPress={openNotes} />
          <DrawerItem iconType="BugBeetle_S" label="Product support" onPress={handleReportABug} />
          <DrawerItem
            iconType="Envelope_S"
            label="Invite a friend"
            onPress={() => goTo('InviteFriendsScreen')}
          />
          <OKA.Space.L />
          <OKA.Flex withGrow />
          <OKA.Line color="Clay" />
          {role === 'VIREL_ADMIN' && (
            <DrawerItem iconType="Wrench" label="Admin" onPress={() => goTo('SettingsVirelAdmin')} />
          )}
          <DrawerItem iconType="Gear" label="Account settings" onPress={() => goTo('SettingsAccount')} />
          <DrawerItem
            iconType="Exit_S"
            label={isLeaving ? 'Signing out…' : 'Sign out'}
            onPress={leave}
            isBusy={isLeaving}
          />
          <OKA.Space.L />
          <OKA.Text.Desc2 center color="Pebble" onPress={openNotes}>
            {AppVersionString}
          </OKA.Text.Desc2>
          {isDeveloperMode && (
            <OKA.Text.Desc2 center color="Pebble" onPress={openNotes}>
              {`Update ID: ${codeId}`}
            </OKA.Text.Desc2>
          )}
        </DrawerContentScrollView>
      </View>
    </CoverableView>
  );
}

const openNotes = () => handleHref(URL_NOTES);

interface DrawerItemProps {
  iconType: IconName;
  label: string;
  onPress: PressHandler;
  isBusy?: boolean;
}

const DrawerItem = ({ iconType, label, onPress, isBusy }: DrawerItemProps) => (
  <OKA.Box full padding="L" paddingBottom="None" onPress={onPress} aria-busy={isBusy} style={styles.item}>
    <OKA.Svg small icon={iconType} />
    <OKA.Text.Body1 shrink>{label}</OKA.Text.Body1>
  </OKA.Box>
);

function OwnProfile() {
  const { me } = useMe();
  const { data: stats } = usePlayStatsQuery({ args: { meUid: me.uid } });
  const open = () => {
    track('Profile Viewed', { is_mine: true, source: 'drawer' });
    goTo('Profile', { userId: me.uid });
  };
  return (
    <OKA.Box full center padding="M" aria-label={`${me.name}, view profile`} onPress={open}>
      <OKA.Avatar uri={me.avatarUrl} width={Width.ImageXL} />
      <AvatarStreakPill streaksCount={stats?.streakOfConsecutiveDays} />
      <OKA.Space.M />
      <OKA.UserName user={me} size="H2" center />
      <OKA.Space.XXS />
      {me.username !== '' && <OKA.Text.Desc1 color="Pebble">{`@${me.username}`}</OKA.Text.Desc1>}
      <OKA.Space.S />
      <OKA.Text.Body2 bold color="Cobalt">
        View profile
      </OKA.Text.Body2>
    </OKA.Box>
  );
}

const styles = StyleSheet.create({
  full: { flex: 1 },
  panel: { flexGrow: 1, paddingStart: 0, paddingEnd: 0 },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    gap: Space.S,
    minHeight: FINGER,
  },
  close: { alignSelf: 'flex-end', zIndex: 1, marginRight: Space.M },
});
