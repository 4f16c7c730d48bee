/*
 * Puts a title above the bar graph for the week of `today`. While the log is loading, the graph
 * gets undefined instead of the days, which keeps a log that is still unknown apart from a week
 * without practice.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { DashboardBarGraph } from './DashboardBarGraph';
import type { PracticeLog } from './usePracticeLog';

/** The head of the user's own practice log. */
export const WeekGraph = ({ log, today }: { log: PracticeLog; today: string }) => (
  <View style={styles.head}>
    <OKA.Text.H1>Practice time</OKA.Text.H1>
    <OKA.Text.Body2 color="Pebble">This week</OKA.Text.Body2>
    <OKA.Space.M />
    <DashboardBarGraph today={today} calendarMarked={log.isLoading ? undefined : log.calendarMarked} />
  </View>
);

const styles = StyleSheet.create({ head: { padding: Space.M, backgroundColor: Colors.White } });
