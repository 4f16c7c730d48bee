import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { Defs, Line, LinearGradient, Path, Stop, Svg } from 'react-native-svg';
import { formatHHMMfromMins } from '@/format/durations';
import { Colors, GradientColors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { WEEK_DAYS } from '@/ui/dates/weeks';
import { OKA } from '@/ui/OKA';
import { type CalendarMarked, formatYAxis, getDaysOfWeek, getHoursOfWeek } from './practiceDays';

const GRAPH_HEIGHT = 2 * Space.XXXXL;
const BAR_WIDTH = Space.LL;

interface Props {
  /** Undefined while the log is loading. */
  calendarMarked?: CalendarMarked;
  /** "2024-03-05" */
  today: string;
}

/** The practice time of each day of this week. */
export function DashboardBarGraph({ calendarMarked, today }: Props) {
  const hours = getHoursOfWeek(calendarMarked ?? {}, today);
  const scale = Math.max(...hours);
  return (
    <View style={styles.row}>
      <View style={styles.fill}>
        <GraphLines isEmpty={calendarMarked !== undefined && scale === 0} />
        <View style={styles.columns}>
          {hours.map((count, index) => (
            <View
              key={WEEK_DAYS[index]}
              accessible
              role="img"
              aria-label={`${WEEK_DAYS[index]}, ${formatHHMMfromMins(60 * count)}`}
              style={styles.column}
            >
              <GraphBar height={scale > 0 ? (count / scale) * GRAPH_HEIGHT : 0} />
            </View>
          ))}
        </View>
        <GraphWeekdays today={getDaysOfWeek(today).indexOf(today)} />
      </View>
      <View aria-hidden style={styles.axis}>
        {[1, 0.5, 0].map((share) => (
          <View key={share} style={styles.label}>
            <OKA.Text.Desc2 color="Pebble">
              {calendarMarked && (share > 0 ? formatYAxis(share * scale) : '0')}
            </OKA.Text.Desc2>
          </View>
        ))}
      </View>
    </View>
  );
}

const GraphLines = ({ isEmpty }: { isEmpty: boolean }) => (
  <View style={styles.lines}>
    <Svg aria-hidden width="100%" height={GRAPH_HEIGHT + 2}>
      {[1, GRAPH_HEIGHT / 2, GRAPH_HEIGHT + 1].map((y, index) => (
        <Line
          key={y}
          x1="0"
          x2="100%"
          y1={y}
          y2={y}
          stroke={Colors.Clay}
          strokeWidth={2}
          strokeDasharray={index < 2 ? '4 4' : undefined}
        />
      ))}
    </Svg>
    {isEmpty && (
      <View style={styles.nothing}>
        <OKA.Text.Desc1 color="Pebble" style={styles.nothingText}>
          No practice logged yet
        </OKA.Text.Desc1>
      </View>
    )}
  </View>
);

/** The gradient spans the whole graph, so a taller bar shows more of it. */
function GraphBar({ height }: { height: number }) {
  const gradientId = useId();
  if (height === 0) return null;
  const round = Math.min(Radius.S, height);
  const [top, bottom] = GradientColors.StudioMinimum;
  return (
    <Svg aria-hidden width={BAR_WIDTH} height={height}>
      <Defs>
        <LinearGradient
          id={gradientId}
          gradientUnits="userSpaceOnUse"
          x1={0}
          x2={0}
          y1={height - GRAPH_HEIGHT}
          y2={height}
        >
          <Stop offset={0} stopColor={top} />
          <Stop offset={1} stopColor={bottom} />
        </LinearGradient>
      </Defs>
      <Path
        d={`M0 ${height}V${round}Q0 0 ${round} 0H${BAR_WIDTH - round}Q${BAR_WIDTH} 0 ${BAR_WIDTH} ${round}V${height}Z`}
        fill={`url(#${gradientId})`}
      />
    </Svg>
  );
}

const GraphWeekdays = ({ today }: { today: number }) => (
  <View aria-hidden style={styles.weekdays}>
    {WEEK_DAYS.map((weekday, index) => (
      <View key={weekday} style={styles.column}>
        <View style={[styles.letter, index === today && styles.today]}>
          <OKA.Text.Desc1 color={index === today ? 'Vapor' : 'Pebble'}>{weekday.charAt(0)}</OKA.Text.Desc1>
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Space.XS, width: Width.Screen - 2 * Space.M },
  fill: { flex: 1 },
  lines: { position: 'absolute', top: 0, left: 0, right: 0 },
  columns: { flexDirection: 'row', alignItems: 'flex-end', height: GRAPH_HEIGHT },
  column: { flex: 1, alignItems: 'center' },
  weekdays: { flexDirection: 'row', marginTop: Space.XS },
  letter: { alignItems: 'center', minWidth: Space.L, paddingHorizontal: Space.XXS, borderRadius: Radius.XS },
  today: { backgroundColor: Colors.Carbon },
  nothing: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: GRAPH_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  nothingText: { paddingHorizontal: Space.S, backgroundColor: Colors.White },
  axis: { justifyContent: 'space-between', height: GRAPH_HEIGHT, minWidth: Space.LL },
  /** Without a height, the label is centred on its line at any font size. */
  label: { height: 0, justifyContent: 'center' },
});
