import type { UseQueryResult } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { DIM_HEIGHT } from '@/base/screen';
import type { ListenStats, PlayStats } from '@/data/progress/contract/practiceStats';
import { formatHHMMfromMins } from '@/format/durations';
import { formatPluralString } from '@/format/numbers';
import { type ColorName, Colors } from '@/theme/Colors';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { OKA } from '@/ui/OKA';
import { SHARED_ROW } from './SHARED_ROW';

interface ModuleProps {
  title: string;
  body: string;
  /** Text of the pill. */
  label: string;
  pillIcon: IconName;
  pillIconColor: ColorName;
  /** Replaces the figure while there is none, and says how to get one. */
  emptyBody?: string;
  onPress: PressHandler;
}

const DashboardModule = ({
  title,
  body,
  label,
  pillIcon,
  pillIconColor,
  emptyBody,
  onPress,
}: ModuleProps) => (
  <PlainPressable
    aria-label={[emptyBody ? undefined : title, body, emptyBody, label].filter(Boolean).join(', ')}
    onPress={onPress}
    style={styles.card}
  >
    {emptyBody ? (
      <>
        <OKA.Text.Desc1 bold center>
          {body}
        </OKA.Text.Desc1>
        <OKA.Text.Desc1 center color="Pebble">
          {emptyBody}
        </OKA.Text.Desc1>
      </>
    ) : (
      <>
        <OKA.Text.H2 role="none" center>
          {title}
        </OKA.Text.H2>
        <OKA.Text.Desc1 center color="Pebble">
          {body}
        </OKA.Text.Desc1>
      </>
    )}
    <ModulePill icon={pillIcon} color={pillIconColor} label={label} />
  </PlainPressable>
);

const ModulePill = ({ icon, color, label }: { icon: IconName; color: ColorName; label: string }) => (
  <OKA.PillIconLabel xs icon={icon} iconColor={color} label={label} paddingLeft="S" paddingRight="S" />
);

/** Replaces a card while its figures are loading, or after they have failed to load. */
const MissingFigures = ({ query }: { query: UseQueryResult }) =>
  query.isError ? (
    <View style={styles.card}>
      <ReadFailed onRetry={() => query.refetch()} />
    </View>
  ) : (
    <View style={[styles.card, styles.loading]}>
      <View style={styles.mark}>
        <OKA.Loading />
      </View>
    </View>
  );

export function DashPracticeTime({ playStatsQuery }: { playStatsQuery: UseQueryResult<PlayStats> }) {
  const { data } = playStatsQuery;
  if (!data) return <MissingFigures query={playStatsQuery} />;
  const { numberOfDaysThisWeek = 0, dailyAverageMinutesThisWeek = 0, streakOfConsecutiveDays = 0 } = data;
  const minutes = numberOfDaysThisWeek * dailyAverageMinutesThisWeek;
  return (
    <DashboardModule
      title={formatHHMMfromMins(minutes)}
      body={minutes > 0 ? 'played this week' : 'Weekly total'}
      emptyBody={minutes > 0 ? undefined : 'Open a few studios to see stats & trends'}
      label={formatPluralString(streakOfConsecutiveDays, 'day')}
      pillIcon="Flame_XS"
      pillIconColor={streakOfConsecutiveDays > 0 ? 'Fire' : 'Gravity'}
      onPress={() => goTo('WeeklyPractice')}
    />
  );
}

export function DashStudiosJoined({ listenStatsQuery }: { listenStatsQuery: UseQueryResult<ListenStats> }) {
  const { data } = listenStatsQuery;
  if (!data) return <MissingFigures query={listenStatsQuery} />;
  const { totalStudiosThisWeek = 0, totalMinutesListened = 0 } = data;
  const hasVisited = totalStudiosThisWeek > 0;
  return (
    <DashboardModule
      title={formatHHMMfromMins(totalMinutesListened)}
      body={hasVisited ? 'listened this week' : 'Studios visited'}
      emptyBody={hasVisited ? undefined : 'Listen to studios to hear great music'}
      label={`${totalStudiosThisWeek} visited`}
      pillIcon="Sparkle_XS"
      pillIconColor={hasVisited ? 'Rain' : 'Gravity'}
      onPress={() => goTo('StudiosVisited')}
    />
  );
}

const styles = StyleSheet.create({
  card: {
    ...SHARED_ROW,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Space.XS,
    padding: Space.M,
    borderRadius: Radius.M,
    backgroundColor: Colors.White,
  },
  /** As tall as a card with figures. */
  loading: { minHeight: 2 * Space.XXXL, overflow: 'hidden' },
  /** The animation is made for the width of the screen, so the card crops it. */
  mark: { width: Width.Screen - 2 * Space.M, height: DIM_HEIGHT / 10 },
});
