import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { WHEEL_ROW, Wheel } from './Wheel';

interface TimeWheelsProps {
  value: Date;
  /** Receives the time on the day of `value`. */
  onChange: (time: Date) => void;
  minuteStep: number;
  isDark?: boolean;
}

const HOURS = [...Array(12).keys()].map((value) => ({ value, text: `${value || 12}` }));
const HALVES = [
  { value: 0, text: 'am' },
  { value: 12, text: 'pm' },
];

export function TimeWheels({ value, onChange, minuteStep, isDark }: TimeWheelsProps) {
  const hour = value.getHours() % 12;
  const half = value.getHours() - hour;
  const minutes = [...Array(Math.ceil(60 / minuteStep)).keys()].map((index) => ({
    value: index * minuteStep,
    text: `${index * minuteStep}`.padStart(2, '0'),
  }));
  const set = (hours: number, minute = value.getMinutes()) => {
    const time = new Date(value);
    time.setHours(hours, minute);
    onChange(time);
  };
  return (
    <View style={styles.wheels}>
      <View style={[styles.band, { backgroundColor: Colors[isDark ? 'CosmicHaze' : 'Paper'] }]} />
      <Wheel label="Hour" values={HOURS} value={hour} onChange={(next) => set(next + half)} isDark={isDark} />
      <Wheel
        label="Minute"
        values={minutes}
        value={value.getMinutes()}
        onChange={(next) => set(value.getHours(), next)}
        isDark={isDark}
      />
      <Wheel
        label="Before or after noon"
        values={HALVES}
        value={half}
        onChange={(next) => set(hour + next)}
        isDark={isDark}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  band: { position: 'absolute', left: 0, right: 0, height: WHEEL_ROW, borderRadius: Radius.Default },
});
