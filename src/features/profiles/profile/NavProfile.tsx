/*
 * Draws the bar over the top of a profile, with back, share and options buttons and a name that
 * fades in after scrolling. The follow relation loaded here decides whether sharing is offered,
 * completes the displayed name and is handed to the options sheet. Leaving through the back button
 * also resets the viewed user in the store.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack, replaceWith } from '@/base/navigation/navigate';
import { useBranchLinkProfile } from '@/common/links/sharing';
import { getColorById } from '@/data/contract/COLORS';
import type { UserRecord } from '@/data/users/contract/UserRecord';
import { useFollowStatsQuery } from '@/data/users/follows';
import { useMe } from '@/data/users/MeContext';
import { useUserStore } from '@/data/users/viewedUser';
import { Space } from '@/theme/Space';
import { FINGER } from '@/theme/touchSizes';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';
import { ProfileGradient } from '@/ui/pictures/ProfileGradient';
import { ProfileOptionsSheet } from './ProfileOptionsSheet';

interface Props {
  user: UserRecord;
  /** Set once the page has scrolled: shows the name. */
  isSmall?: boolean;
}

/**
 * Clears the viewed user first, so screens that fall back to the signed-in user, such as the group
 * list, do so again. If `goBack` reports false, the drawer replaces this screen.
 */
function leave(): void {
  useUserStore.getState().updateUid('');
  if (!goBack()) replaceWith('LoggedInDrawer');
}

export function NavProfile({ user, isSmall = false }: Props) {
  const { top } = useSafeAreaInsets();
  const isOwn = useMe().me.uid === user.uid;
  // The uid `dne` stands for no usable profile: the follow query stays disabled and the options
  // button is hidden.
  const isMissing = user.uid === 'dne';
  const { data: relation, refetch } = useFollowStatsQuery({
    args: { userId: user.uid },
    options: isMissing ? { enabled: false } : undefined,
  });
  const { showShareSheet } = useBranchLinkProfile(user);
  const [isOpen, setOpen] = useState(false);
  // The sheet renders nothing without a relation. As `isOpen` is already true, it appears by
  // itself once the refetch delivers one.
  const openOptions = () => {
    setOpen(true);
    // The sheet needs the relation, which may have failed to load.
    if (!relation) void refetch();
  };
  // The name stays mounted at opacity 0 and keeps its space, so the buttons do not move;
  // `aria-hidden` hides it from screen readers meanwhile.
  const fade = useAnimatedStyle(() => ({ opacity: withTiming(isSmall ? 1 : 0) }), [isSmall]);
  // Sharing waits for a relation that is not redacted. On another user's profile it gives way once
  // the bar is small, while on one's own it stays.
  return (
    <View style={[styles.bar, { paddingTop: top + Space.XS }]}>
      <ProfileGradient colorIndex={getColorById(user.colorId)} />
      <OKA.Svg circle small icon="ArrowLeft_S" onPress={leave} />
      <Animated.View aria-hidden={!isSmall} style={[styles.name, fade]}>
        <OKA.UserName center user={{ ...user, ...relation }} size="H5" />
      </Animated.View>
      {relation && !relation.isRedacted && (!isSmall || isOwn) && (
        <OKA.Svg circle small icon="Share_S" aria-label="Share profile" onPress={showShareSheet} />
      )}
      {!isOwn && !isMissing && <OKA.Svg circle small icon="DotsHorizontal_S" onPress={openOptions} />}
      <ProfileOptionsSheet
        user={user}
        followStats={relation}
        modalVisible={isOpen}
        setModalVisible={setOpen}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    zIndex: 1,
    width: Width.Screen,
    flexDirection: 'row',
    alignItems: 'center',
    /** The icons are 36 points wide on small phones. */
    gap: FINGER - 36,
    paddingHorizontal: Space.M,
    paddingBottom: Space.XS,
    overflow: 'hidden',
  },
  name: { flex: 1 },
});
