import { StyleSheet, View } from 'react-native';
import { formatDateUTC } from '@/format/dates';
import { type ColorName, Colors } from '@/theme/Colors';
import { fontFamilies } from '@/theme/fontFamilies';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { FINGER } from '@/theme/touchSizes';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { ProfileGradient } from '@/ui/pictures/ProfileGradient';
import { getWeeksOfMonth } from './practiceDays';

const WEEKDAYS = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];

interface Props {
  /** "2024-03" */
  month: string;
  today: string;
  /** Returns the colour of a marked day. */
  getColor: (day: string) => ColorName | undefined;
  isPressable: (day: string) => boolean;
  onPressDay: (day: string) => void;
}

/** The calendar of one month. */
export const CommonCal = ({ month, today, getColor, isPressable, onPressDay }: Props) => (
  <View>
    <View aria-hidden style={styles.week}>
      {WEEKDAYS.map((weekday) => (
        <View key={weekday} style={styles.column}>
          <OKA.Text.Desc2 maxFontSizeMultiplier={1.3} style={styles.weekday}>
            {weekday}
          </OKA.Text.Desc2>
        </View>
      ))}
    </View>
    {getWeeksOfMonth(month).map((days) => (
      <View key={days.find(Boolean)} style={[styles.week, styles.days]}>
        {days.map((day, index) => (
          <View key={WEEKDAYS[index]} style={styles.column}>
            {day && (
              <Day
                day={day}
                today={today}
                color={getColor(day)}
                onPress={day <= today && isPressable(day) ? () => onPressDay(day) : undefined}
              />
            )}
          </View>
        ))}
      </View>
    ))}
  </View>
);

interface DayProps {
  day: string;
  today: string;
  color: ColorName | undefined;
  onPress: (() => void) | undefined;
}

const STATES: Partial<Record<ColorName, string>> = { Cobalt: 'frozen', Carbon: 'practiced' };

function Day({ day, today, color, onPress }: DayProps) {
  const isToday = day === today;
  const label = [formatDateUTC(day), color && STATES[color], isToday && 'today'].filter(Boolean).join(', ');
  const circle = (
    <View style={styles.day}>
      {isToday && <ProfileGradient colorIndex={1} />}
      <View style={[styles.circle, { backgroundColor: Colors[color ?? 'White'] }]}>
        <OKA.Text.Desc1
          maxFontSizeMultiplier={1.5}
          color={color ? 'Vapor' : day > today ? 'Pebble' : 'Carbon'}
        >
          {Number(day.slice(8))}
        </OKA.Text.Desc1>
      </View>
    </View>
  );
  if (!onPress) return circle;
  return (
    <PlainPressable aria-label={label} onPress={onPress} style={styles.touchArea}>
      {circle}
    </PlainPressable>
  );
}

const DAY_SIZE = Space.XL + 8;
const CIRCLE_SIZE = Space.XL + 4;

const styles = StyleSheet.create({
  week: { flexDirection: 'row', paddingHorizontal: Space.XS },
  days: { minHeight: FINGER },
  column: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  weekday: { fontFamily: fontFamilies.body, fontSize: 12, color: Colors.Pebble },
  touchArea: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  day: {
    width: DAY_SIZE,
    height: DAY_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Radius.Round,
  },
  circle: {
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: Colors.White,
    borderRadius: Radius.Round,
  },
});
