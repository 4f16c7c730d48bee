import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DIM_WIDTH } from '@/base/screen';
import { formatAsISODate, formatDate, formatMonth, WEEKDAY } from '@/format/dates';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { FINGER } from '@/theme/touchSizes';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKAText } from '@/ui/OKAText';
import { ImageSvg } from '@/ui/pictures/ImageSvg';
import { getMonthWeeks } from './weeks';

interface CalendarMonthProps {
  value: Date;
  /** Receives the chosen day with the time of `value`. */
  onChange: (day: Date) => void;
  minDate?: Date;
  maxDate?: Date;
  isDark?: boolean;
}

const MARK_SIZE = 36;

export function CalendarMonth({ value, onChange, minDate, maxDate, isDark }: CalendarMonthProps) {
  const [month, setMonth] = useState(value);
  const title = `${formatMonth(month)} ${month.getFullYear()}`;
  const first = minDate ? formatAsISODate(minDate) : '';
  const last = maxDate ? formatAsISODate(maxDate) : '9';
  const chosen = formatAsISODate(value);
  const turn = (by: number) => setMonth(new Date(month.getFullYear(), month.getMonth() + by, 1));
  const arrow = (by: number, isPossible: boolean) => (
    <ImageSvg
      small
      icon="ChevronRight_S"
      aria-label={by < 0 ? 'Previous month' : 'Next month'}
      color={isPossible ? (isDark ? 'Paper' : 'Carbon') : 'Gravity'}
      disabled={!isPossible}
      onPress={() => turn(by)}
      style={by < 0 && styles.mirrored}
    />
  );
  const thisMonth = formatAsISODate(month).slice(0, 7);

  return (
    <View style={styles.month}>
      <View style={styles.title}>
        {arrow(-1, thisMonth > first.slice(0, 7))}
        <OKAText.H5 white={isDark}>{title}</OKAText.H5>
        {arrow(1, thisMonth < last.slice(0, 7))}
      </View>
      <View style={styles.week}>
        {[...WEEKDAY.slice(1), WEEKDAY[0]].map((name) => (
          <OKAText.Desc2 key={name} center color={isDark ? 'Gravity' : 'Pebble'} style={styles.name}>
            {name}
          </OKAText.Desc2>
        ))}
      </View>
      <View role="radiogroup" aria-label={title} style={styles.days}>
        {getMonthWeeks(month).map((week, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: weeks stay in their order
          <View key={index} style={styles.week}>
            {week.map((day, weekday) => {
              // biome-ignore lint/suspicious/noArrayIndexKey: so do their days
              if (!day) return <View key={weekday} style={styles.day} />;
              const date = formatAsISODate(day);
              const isChosen = date === chosen;
              const isOpen = date >= first && date <= last;
              return (
                <PlainPressable
                  key={date}
                  role="radio"
                  aria-label={formatDate(day)}
                  aria-checked={isChosen}
                  disabled={!isOpen}
                  style={styles.day}
                  onPress={() => {
                    day.setHours(value.getHours(), value.getMinutes(), value.getSeconds());
                    onChange(day);
                  }}
                >
                  <View style={[styles.mark, isChosen && { backgroundColor: Colors.Cobalt }]}>
                    <OKAText.Body2
                      noLineHeight
                      color={isChosen ? 'White' : isOpen ? (isDark ? 'Paper' : 'Carbon') : 'Gravity'}
                    >
                      {day.getDate()}
                    </OKAText.Body2>
                  </View>
                </PlainPressable>
              );
            })}
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  /** On a narrow phone it reaches into the padding around it, because each day needs a finger's width. */
  month: { alignSelf: 'center', width: Math.min(DIM_WIDTH, Math.max(7 * FINGER, DIM_WIDTH - 2 * Space.L)) },
  /** Above the names of the days, for the touch areas of the arrows. */
  title: { zIndex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  mirrored: { transform: [{ scaleX: -1 }] },
  week: { flexDirection: 'row' },
  name: { flex: 1 },
  /** Room for six weeks in every month, so that the arrows don't move. */
  days: { minHeight: 6 * FINGER },
  day: { flex: 1, height: FINGER, alignItems: 'center', justifyContent: 'center' },
  mark: {
    minWidth: MARK_SIZE,
    height: MARK_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.Round,
  },
});
