import { StyleSheet, View } from 'react-native';
import { formatMonthDay, formatTimeMedian, type Instant } from '@/format/dates';
import { Space } from '@/theme/Space';
import { OKAText } from '@/ui/OKAText';

interface Props {
  timeStarted?: Instant;
  timeEnded?: Instant;
}

export const StartAndEnd = ({ timeStarted, timeEnded }: Props) => (
  <View style={styles.row}>
    <Moment label="Start time" time={timeStarted} />
    <Moment label="End time" time={timeEnded} />
  </View>
);

function Moment({ label, time }: { label: string; time?: Instant }) {
  if (time === undefined) return null;
  const date = new Date(time);
  return (
    <View style={styles.moment}>
      <OKAText.H6>{label}</OKAText.H6>
      <OKAText.Body2 color="Stone">{`${formatMonthDay(date)}, ${formatTimeMedian(date)}`}</OKAText.Body2>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: Space.M },
  moment: { flexGrow: 1, flexBasis: 120, gap: Space.XXS },
});
