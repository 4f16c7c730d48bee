import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { closeToTabs, goTo } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { track } from '@/base/tracking/track';
import { DeveloperModeOnly } from '@/common/DeveloperModeContext';
import { getColorById } from '@/data/contract/COLORS';
import type { FollowStats } from '@/data/users/contract/PublicUser';
import type { UserRecord } from '@/data/users/contract/UserRecord';
import { refetchCurrentUser } from '@/data/users/currentUser';
import { useFollowStatsQuery } from '@/data/users/follows';
import { useMe } from '@/data/users/MeContext';
import { readViewedUser, useConnectUser, useUserStore } from '@/data/users/viewedUser';
import { useUserSongsQuery } from '@/data/works/userSongs';
import { BadgesModule } from '@/features/progress/public/BadgesModule';
import { useDockedStudio } from '@/features/studio/engine/public/studioHooks';
import { Font } from '@/theme/Font';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { NAV_TOP_HEIGHT } from '@/ui/layout/barHeights';
import { Gone } from '@/ui/layout/Gone';
import { ProfileLoading } from '@/ui/layout/ProfileLoading';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { useScrolledPast } from '@/ui/layout/useScrolledPast';
import { showToast } from '@/ui/notices/toasts';
import { OKA } from '@/ui/OKA';
import { CommonFollow } from '@/ui/people/CommonFollow';
import { ProfileGradient } from '@/ui/pictures/ProfileGradient';
import { onCopyToClipboard } from '@/ui/texts/onCopyToClipboard';
import { NavProfile } from './NavProfile';
import { ProfileAvatar } from './ProfileAvatar';
import { ProfileBlocked } from './ProfileBlocked';
import { ProfileFollowers } from './ProfileFollowers';
import { ProfileInfo } from './ProfileInfo';
import { ProfilePlayStats } from './ProfilePlayStats';
import { WorksModule } from './WorksModule';

const HEADER_HEIGHT = Space.XXXL + Width.ImageXL + Font.H3.Size;

export function ProfileScreen() {
  const { params } = useRoute<RouteProp<RootParams, 'Profile'>>();
  const { me } = useMe();
  const userId = !params?.userId || params.userId === 'me' ? me.uid : params.userId;
  const user = useShownUser(userId, userId === me.uid);
  const hasFailed = useUserStore((store) => store.uid === userId && store.hasFailed);
  // Loads along with the user, because the page shows little without it.
  const relationQuery = useFollowStatsQuery({ args: { userId }, options: { refetchOnMount: 'always' } });

  if (user?.uid === 'dne') return <NoProfile />;
  if (user) return <Profile user={user} relationQuery={relationQuery} />;
  return (
    <OKA.Screen center={hasFailed}>
      <OKA.NavTop />
      {hasFailed ? <ReadFailed onRetry={readViewedUser} /> : <ProfileLoading />}
    </OKA.Screen>
  );
}

/** All profile pages share the one viewed user of the store, so each page keeps a copy of its own user. */
function useShownUser(userId: string, isOwn: boolean): UserRecord | undefined {
  const queryClient = useQueryClient();
  const isFocused = useScreenFocus();
  const updateUid = useUserStore((store) => store.updateUid);
  useConnectUser();
  useEffect(() => {
    if (!isFocused) return;
    updateUid(userId);
    if (isOwn) void refetchCurrentUser(queryClient);
  }, [isFocused, userId, isOwn, updateUid, queryClient]);

  const viewed = useUserStore((store) =>
    store.user.uid === userId || (store.uid === userId && store.user.uid === 'dne') ? store.user : undefined,
  );
  const [shown, setShown] = useState(viewed);
  if (viewed && viewed !== shown) setShown(viewed);
  return viewed ?? shown;
}

interface ProfileProps {
  user: UserRecord;
  relationQuery: ReturnType<typeof useFollowStatsQuery>;
}

function Profile({ user, relationQuery }: ProfileProps) {
  const { me } = useMe();
  const isOwn = user.uid === me.uid;
  const { top } = useSafeAreaInsets();
  const { isPast, handleScroll } = useScrolledPast(HEADER_HEIGHT);
  const [showProfile, setShowProfile] = useState(false);
  const relation = relationQuery.data;
  const record: UserRecord & FollowStats = { ...user, ...relation };
  const isVisible =
    isOwn || Boolean(relation && !relation.isRedacted && (!relation.isBlocked || showProfile));
  const isEmpty = isOwn && !user.bio && !user.location && !user.avatarUrl;
  const { isLive, joinStudio } = useLiveStudio(user.uid);
  const edit = () => goTo('ProfileEdit');
  const join = isVisible ? joinStudio : undefined;

  return (
    <OKA.Screen backgroundColor="Paper">
      <NavProfile user={user} isSmall={isPast} />
      <OKA.Scroll onScroll={handleScroll} paddingBottom={Space.XXXXL}>
        <ProfileGradient colorIndex={getColorById(user.colorId)} />
        <View style={[styles.head, { paddingTop: top + NAV_TOP_HEIGHT + Space.M }]}>
          <View style={styles.top}>
            <ProfileAvatar
              user={record}
              isLive={isLive && isVisible}
              onPress={isOwn ? edit : join}
              label={isOwn ? 'Edit profile' : join && `Join ${user.name}'s studio`}
            />
            <View style={styles.action}>
              {!isOwn && <CommonFollow user={record} source="profile_main_screen" />}
              {isOwn && !isEmpty && (
                <OKA.Button.Primary isSmall onPress={edit}>
                  Edit
                </OKA.Button.Primary>
              )}
            </View>
          </View>
          <OKA.UserName start user={record} size="H2" />
          {Boolean(user.username) && !relation?.isRedacted && (
            <OKA.Text.Body1 color="Stone">{`@${user.username}`}</OKA.Text.Body1>
          )}
          <UserId uid={user.uid} />
          {isVisible && user.xpCount > 0 && <ProfilePlayStats user={user} />}
          <ProfileBlocked
            user={record}
            showProfile={showProfile}
            onShowProfile={() => setShowProfile(true)}
          />
          {isVisible && <ProfileInfo user={record} isEmpty={isEmpty} />}
          {isOwn && (
            <ProfileFollowers
              userId={me.uid}
              followerCount={me.followerCount}
              followingCount={me.followingCount}
            />
          )}
        </View>
        {!isVisible && relationQuery.isPending && (
          <View style={styles.loading}>
            <OKA.Loading />
          </View>
        )}
        {!isVisible && relationQuery.isLoadingError && <ReadFailed onRetry={() => relationQuery.refetch()} />}
        {isVisible && <Cards user={record} isOwn={isOwn} />}
      </OKA.Scroll>
    </OKA.Screen>
  );
}

/** The achievements load along with the library, but are only shown below it: otherwise it would push them down. */
function Cards({ user, isOwn }: { user: UserRecord; isOwn: boolean }) {
  const library = useUserSongsQuery({ args: { lookupType: 'playCount', userId: user.uid } });
  const isPending = library.isPending && library.failureCount === 0;
  return (
    <>
      {isPending && (
        <View style={styles.loading}>
          <OKA.Loading />
        </View>
      )}
      <View style={isPending ? styles.hidden : styles.cards}>
        <WorksModule userId={user.uid} isMe={isOwn} />
        <BadgesModule user={user} />
      </View>
    </>
  );
}

function useLiveStudio(userId: string) {
  const { me } = useMe();
  const { setListeningToStudio } = useDockedStudio();
  const studio = useUserStore((store) => (store.user.uid === userId ? store.userStudio : null));
  const joinStudio = studio
    ? () => {
        track(
          'Studio Joined',
          { userId: me.uid, source: 'profile', previewTime: 0 },
          { logToAppsFlyer: true },
        );
        setListeningToStudio(studio.id);
        // The docked studio's page is directly above the tabs.
        closeToTabs();
      }
    : undefined;
  return { isLive: studio?.isStarted ?? false, joinStudio };
}

const UserId = ({ uid }: { uid: string }) => (
  <DeveloperModeOnly title="User ID" description="Tap to copy user ID to clipboard">
    <OKA.Text.Desc1
      onPress={() => onCopyToClipboard(uid, () => showToast({ body: 'User ID copied to clipboard.' }))}
    >
      {`${uid} 📋`}
    </OKA.Text.Desc1>
  </DeveloperModeOnly>
);

const NoProfile = () => (
  <OKA.Screen center>
    <OKA.NavTop />
    <Gone what="profile" title="Oops!" body="The user you're looking for does not exist." />
  </OKA.Screen>
);

const styles = StyleSheet.create({
  head: { paddingHorizontal: Space.M, paddingBottom: Space.M, gap: Space.XS, alignItems: 'flex-start' },
  top: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    gap: Space.S,
    paddingBottom: Space.S,
  },
  /** Pushed below the gradient, on which an outlined button is hard to read. */
  action: { flexShrink: 1, marginBottom: -Space.S },
  cards: { gap: Space.M, paddingTop: Space.XS },
  hidden: { display: 'none' },
  loading: { height: Space.XXXXXL },
});
