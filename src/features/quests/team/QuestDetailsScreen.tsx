import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { type ReactElement, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goTo } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import type { QuestTeam, QuestTeamResult } from '@/data/quests/contract/Quest';
import { QuestEndReason } from '@/data/quests/contract/quests';
import { useQuestActivitiesQuery } from '@/data/quests/questActivities';
import { invalidateQuestTeamQuery, useQuestTeamQuery } from '@/data/quests/questTeam';
import { untilRenewal } from '@/data/quests/untilRenewal';
import { useMe } from '@/data/users/MeContext';
import { QuestActivityListItem } from '@/features/activity/public/QuestActivityListItem';
import { Space } from '@/theme/Space';
import { useScrolledPast } from '@/ui/layout/useScrolledPast';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { ImageCover } from '@/ui/pictures/ImageCover';
import { PendingTeam } from './PendingTeam';
import { QuestDetailsHeader } from './QuestDetailsHeader';
import { QuestProgressTracker } from './QuestProgressTracker';

const POLLING_MS = 15_000;

/** The main page of a team. Only members see the list of activities. */
export function QuestDetailsScreen() {
  const { teamId, showErrorToast } = useRoute<RouteProp<RootParams, 'QuestDetails'>>().params;
  const queryClient = useQueryClient();
  const query = useQuestTeamQuery({
    teamId,
    options: {
      // Without data, polling would keep replacing the error or "Gone" with the loading animation. The chat stays open
      // after the quest has ended, so its token still needs renewal.
      refetchInterval: ({ state: { data } }) =>
        data?.team?.isEnded ? untilRenewal(data.chatroomAccess?.tokenExpiry) : Boolean(data) && POLLING_MS,
    },
  });
  useEffect(() => () => invalidateQuestTeamQuery(teamId, queryClient), [teamId, queryClient]);
  const { isPast, handleScroll } = useScrolledPast(Space.XL + Space.XXXS);
  const { uid } = useMe().me;

  const { team, chatroomAccess } = query.data ?? {};
  if (!team) return <PendingTeam query={query} />;
  const content = (
    <QuestDetailsContent
      team={team}
      chatroomAccess={chatroomAccess}
      // The cached team may be outdated.
      showErrorToast={showErrorToast && query.isFetchedAfterMount}
    />
  );
  return (
    <OKA.Screen style={styles.screen}>
      <OKA.NavTop
        title={team.quest.name}
        isSmall={isPast}
        icon="Info"
        onPressLabel={() => goTo('QuestInfo', { teamId: team.id, chatroomId: chatroomAccess?.id })}
      />
      <ImageCover isLarge avatarUrl={team.quest.imageUrl} />
      {team.members.includes(uid) ? (
        <QuestActivityList team={team} headerComponent={content} onScroll={handleScroll} />
      ) : (
        <OKA.Scroll>
          {content}
          <OKA.Space.XXL />
        </OKA.Scroll>
      )}
    </OKA.Screen>
  );
}

interface ListProps {
  team: QuestTeam;
  headerComponent: ReactElement;
  onScroll: ReturnType<typeof useScrolledPast>['handleScroll'];
}

function QuestActivityList({ team, headerComponent, onScroll }: ListProps) {
  const query = useQuestActivitiesQuery(team.id, {
    refetchInterval: ({ state }) => Boolean(state.data) && !team.isEnded && POLLING_MS,
    refetchOnMount: 'always',
  });
  return (
    <OKA.List
      {...usePagedList(query)}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <QuestActivityListItem activity={item} />}
      ListHeaderComponent={
        <>
          {headerComponent}
          <View style={styles.heading}>
            <OKA.Text.H3 role="heading">Activity</OKA.Text.H3>
          </View>
        </>
      }
      ListEmptyComponent={null}
      onScroll={onScroll}
    />
  );
}

type ContentProps = Required<Pick<QuestTeamResult, 'team'>> &
  Pick<QuestTeamResult, 'chatroomAccess'> & { showErrorToast: boolean | undefined };

function QuestDetailsContent({ team, chatroomAccess, showErrorToast }: ContentProps) {
  const { top } = useSafeAreaInsets();
  const { progress = {}, isEnded, endReason } = team;
  return (
    <View style={{ paddingTop: top + Space.S }}>
      <QuestDetailsHeader team={team} chatroomAccess={chatroomAccess} showErrorToast={showErrorToast} />
      <OKA.Space.S />
      <QuestProgressTracker
        progress={Object.values(progress)}
        isFailed={isEnded && endReason !== QuestEndReason.Completed}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { zIndex: 0 },
  heading: { paddingTop: Space.L, paddingBottom: Space.XS, paddingHorizontal: Space.M },
});
