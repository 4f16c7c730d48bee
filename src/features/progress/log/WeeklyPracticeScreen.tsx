/*
 * Shows the practice log of one user, either as a list of weeks or as a calendar. The owner comes
 * from the route or else from the signed-in user, and a single call of `usePracticeLog` feeds both
 * views, so switching between them keeps the pages that have been loaded. The week graph, the
 * streak freeze sheet and the way to the goal editor are reserved for the user's own log. Leaving
 * the screen invalidates the cached studios.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goTo } from '@/base/navigation/navigate';
import type { PracticeLogOwner, RootParams } from '@/base/navigation/RootParams';
import { invalidateStudiosPlayed } from '@/data/progress/practiceLog';
import { toInstrument } from '@/data/users/contract/instruments';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import { ONB_PLAY_STATE } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';
import { StudioListItem } from '@/features/progress/public/StudioListItem';
import { Space } from '@/theme/Space';
import { NAV_TOP_HEIGHT } from '@/ui/layout/barHeights';
import { OKA } from '@/ui/OKA';
import { DashboardCal } from './DashboardCal';
import { DashboardGoal, NavGoal } from './DashboardGoal';
import { getToday } from './practiceDays';
import { StreakFreezeSheet } from './StreakFreezeSheet';
import { StudioListHeader } from './StudioListHeader';
import { type PracticeLog, usePracticeLog } from './usePracticeLog';
import { WeekGraph } from './WeekGraph';

/** A user's practice log, as a list of weeks or as a calendar. */
export function WeeklyPracticeScreen() {
  const { params } = useRoute<RouteProp<RootParams, 'WeeklyPractice'>>();
  const { me } = useMe();
  const owner = params?.forUser ?? toOwner(me);
  const log = usePracticeLog(owner);
  // The route sets just the first view. After that this state decides, so a later change of the
  // param doesn't switch the view.
  const [isCalendar, setCalendar] = useState(params?.isCalendar ?? false);
  useForgetOnLeaving(owner.uid);

  // Compared by uid, so a route that passes the signed-in user as `forUser` still gets the
  // controls of an own log.
  const isMine = owner.uid === me.uid;
  const page = {
    owner,
    isMine,
    log,
    onPressCal: () => setCalendar(true),
    onPressList: () => setCalendar(false),
  };
  const editGoal = () => goTo('GoalEditScreen');
  // Having no sections isn't enough to call the log empty: they are also missing before the first
  // page arrives and after a failed load, and in both cases `isEnded` is false. This return has to
  // stay below the hooks, which must run in the same order on each render.
  if (log.isEnded && log.sectionsPlayed.length === 0) return <EmptyLog />;
  return (
    <OKA.Screen backgroundColor={isCalendar ? 'White' : 'Paper'}>
      <OKA.NavTop
        backgroundColor="White"
        icon={isMine && isCalendar ? 'Pencil' : undefined}
        onPressLabel={editGoal}
        rightAccessory={isMine && !isCalendar && <NavGoal weekCount={getWeekCount(log)} onPress={editGoal} />}
      />
      {isCalendar ? <Months {...page} /> : <Weeks {...page} />}
    </OKA.Screen>
  );
}

/**
 * Builds the same shape that the route passes for other users, so the rest of the screen needn't
 * know where the owner came from. The first entry of `studioMedia` decides the instrument.
 */
const toOwner = ({ studioMedia, ...me }: MeRecord): PracticeLogOwner => ({
  uid: me.uid,
  name: me.name,
  username: me.username,
  avatarUrl: me.avatarUrl,
  tag: toInstrument(studioMedia[0]),
  goalCount: me.goalCount,
  timeZone: me.timeZone,
  defaultTimeZone: me.defaultTimeZone,
});

/** Otherwise, the next visit would refetch every page that was loaded this time. */
function useForgetOnLeaving(uid: string) {
  const queryClient = useQueryClient();
  // The effect does nothing but return its cleanup. That runs on unmount and also if the uid
  // changes, in which case it still invalidates the previous owner's studios.
  useEffect(() => () => invalidateStudiosPlayed(queryClient, uid), [queryClient, uid]);
}

/**
 * Undefined means that the count isn't known yet, while 0 means that the log has loaded and has no
 * sections. Otherwise the count is that of the first section.
 */
const getWeekCount = ({ sectionsPlayed, isLoading }: PracticeLog) =>
  isLoading ? undefined : (sectionsPlayed[0]?.weekCount ?? 0);

interface PageProps {
  owner: PracticeLogOwner;
  isMine: boolean;
  log: PracticeLog;
  onPressCal: () => void;
  onPressList: () => void;
}

function Weeks({ owner, isMine, log, ...modes }: PageProps) {
  // `isLoading` together with `onRetry` means that there is no data and a retry is on offer. The
  // list then gets no head, as there would be no numbers to show in it.
  const { sectionsPlayed, isEnded, onEndReached, onRetry, isLoading } = log;
  const head = isMine ? (
    <WeekGraph log={log} today={getToday(owner)} />
  ) : (
    <DashboardGoal owner={owner} weekCount={getWeekCount(log)} />
  );
  return (
    <OKA.SectionList
      withNavPadding
      sections={sectionsPlayed}
      isEnded={isEnded}
      onEndReached={onEndReached}
      onRetry={onRetry}
      ListHeaderComponent={isLoading && onRetry ? null : head}
      renderSectionHeader={({ section }) => (
        <StudioListHeader.Weekly
          {...modes}
          section={section}
          isMine={isMine}
          onNavCreate={() => goTo('CreateStudio', { onboardFirstStudio: false })}
        />
      )}
      renderItem={({ item }) => (
        <View style={styles.sides}>
          <StudioListItem.Weekly studio={item} owner={owner} />
        </View>
      )}
      ItemSeparatorComponent={OKA.Space.XS}
      renderSectionFooter={() => <OKA.Space.S />}
    />
  );
}

function Months({ owner, isMine, log, ...modes }: PageProps) {
  const { top } = useSafeAreaInsets();
  const [day, setDay] = useState('');
  const [isFreezeOpen, setFreezeOpen] = useState(false);
  const { uid, timeZone, defaultTimeZone, userTimeOffset } = owner;
  // A day has a key in `calendarMarked` if it has studios, so pressing such a day opens their
  // list. Any other day is handed to the streak freeze sheet. That sheet is rendered in the user's
  // own log alone, so in someone else's log a day without studios shows nothing when pressed.
  const openDay = (pressed: string) => {
    if (pressed in log.calendarMarked) {
      goTo('StudiosPlayedOnDay', { userId: uid, day: pressed, timeZone, userTimeOffset, defaultTimeZone });
      return;
    }
    setDay(pressed);
    setFreezeOpen(true);
  };
  // The top padding adds the bar's height to the safe area, so that the first content starts below
  // the navigation bar.
  return (
    <OKA.Scroll contentContainerStyle={{ paddingTop: NAV_TOP_HEIGHT + top, paddingBottom: Space.XXXL }}>
      <DashboardGoal owner={owner} weekCount={getWeekCount(log)} />
      <DashboardCal {...modes} log={log} today={getToday(owner)} isMine={isMine} onPressDay={openDay} />
      {isMine && <StreakFreezeSheet day={day} isOpen={isFreezeOpen} setOpen={setFreezeOpen} />}
    </OKA.Scroll>
  );
}

function EmptyLog() {
  const { onboardPlayerState } = useMe().me;
  // The states are compared by order: each one below `START` still counts as onboarding the first
  // studio.
  const open = () => goTo('CreateStudio', { onboardFirstStudio: onboardPlayerState < ONB_PLAY_STATE.START });
  return (
    <OKA.Page label="Practice time">
      <OKA.NavTop />
      <OKA.ListEmpty
        height="100%"
        title="Start your journey!"
        body="Practice in studio to start tracking stats and progress. All your studios and their details will be logged here."
        buttonText="Open my studio"
        onPress={open}
      />
    </OKA.Page>
  );
}

const styles = StyleSheet.create({ sides: { paddingHorizontal: Space.M } });
