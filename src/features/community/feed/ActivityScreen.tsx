import { useQueryClient } from '@tanstack/react-query';
import { type ReactElement, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { track } from '@/base/tracking/track';
import { useGroupAlerts, useNotificationAlerts } from '@/common/alerts';
import { MainNav } from '@/common/MainNav';
import { invalidateNotifications } from '@/data/news/userNotifications';
import type { LiveNowStudio } from '@/data/studios/contract/LiveNowStudio';
import { invalidateStudiosInProgress, useLiveNow } from '@/data/studios/liveNow';
import type { UserActivity } from '@/data/users/contract/UserActivity';
import { useMe } from '@/data/users/MeContext';
import { useUserActivityQuery } from '@/data/users/userActivity';
import { QuestActivityListItem } from '@/features/activity/public/QuestActivityListItem';
import { ChallengeActive } from '@/features/challenges/public/ChallengeActive';
import { ChallengeAnnouncement } from '@/features/challenges/public/ChallengeAnnouncement';
import { useDockedStudio } from '@/features/studio/engine/public/studioHooks';
import { StudioPreview } from '@/features/studio/lobby/public/StudioPreview';
import { Space } from '@/theme/Space';
import { COVERED_BY_TABS } from '@/ui/layout/barHeights';
import { SectionHeader } from '@/ui/layout/SectionHeader';
import { CardRow } from '@/ui/lists/CardRow';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';

/** The "Community" tab: what the people whom the user follows are doing. */
export function ActivityScreen() {
  const queryClient = useQueryClient();
  const { notificationCount } = useNotificationAlerts();
  const { hasGroupAlerts, handleRefetchGroupAlerts } = useGroupAlerts();
  const { uid } = useMe().me;
  const query = useUserActivityQuery({ args: { userId: uid } });
  const activities = usePagedList(query);
  const docked = useDockedStudio();

  const join = useCallback(
    ({ id }: LiveNowStudio) => {
      track(
        'Studio Joined',
        { userId: uid, previewTime: 0, source: 'notification' },
        { logToAppsFlyer: true },
      );
      docked.setListeningToStudio(id);
    },
    [docked, uid],
  );
  const renderStudio = useCallback(
    ({ item }: { item: LiveNowStudio }) => <StudioPreview isActivity studio={item} onPress={join} />,
    [join],
  );
  const refresh = () => {
    void query.refetch();
    handleRefetchGroupAlerts();
    invalidateStudiosInProgress(queryClient);
  };
  const openNotifications = () => {
    invalidateNotifications(queryClient);
    goTo('Notifications');
  };
  const explorePeople = () => {
    track('Explore People Pressed');
    goTo('FTEMakeFriends');
  };
  return (
    <OKA.Page>
      <MainNav
        title="Community"
        backgroundColor="White"
        iconSecondary="Bell"
        markSecondary={notificationCount > 0 ? `${notificationCount} new` : undefined}
        onPressSecondary={openNotifications}
        icon="ChatBubble"
        mark={hasGroupAlerts ? 'unread' : undefined}
        onPress={() => goTo('MyGroups')}
      />
      <OKA.List
        {...activities}
        height="100%"
        withNavPadding
        renderItem={renderActivity}
        keyExtractor={({ id }) => id}
        refreshing={query.isRefetching}
        onRefresh={refresh}
        ListHeaderComponent={
          <>
            <ChallengeAnnouncement style={styles.challenge} />
            <ChallengeActive />
            <OKA.Space.M />
            <StudioStoryView category="studio_activity" renderItem={renderStudio} />
            {activities.data.length > 0 && <SectionHeader label="Recently active" paddingBottom="XS" />}
          </>
        }
        ListFooterComponent={<View style={styles.covered} />}
        ListEmptyComponent={
          <OKA.ListEmpty
            icon="Handshake"
            title="Make some new friends!"
            body="Follow cool people to see their Virel activity here."
            buttonText="Explore people"
            onPress={explorePeople}
          />
        }
      />
    </OKA.Page>
  );
}

const renderActivity = ({ item }: { item: UserActivity }) => <QuestActivityListItem activity={item} />;

interface StudioStoryViewProps {
  category: string;
  renderItem: (entry: { item: LiveNowStudio }) => ReactElement;
}

function StudioStoryView({ category, renderItem }: StudioStoryViewProps) {
  const studios = usePagedList(useLiveNow({ args: { category } }));
  if (studios.data.length === 0) return null;
  return (
    <View style={styles.section}>
      <SectionHeader label="Now active" paddingBottom="XS" />
      <CardRow {...studios} keyExtractor={({ id }) => id} renderItem={renderItem} />
    </View>
  );
}

const styles = StyleSheet.create({
  challenge: { marginVertical: Space.M },
  covered: { height: COVERED_BY_TABS },
  section: { paddingBottom: Space.M },
});
