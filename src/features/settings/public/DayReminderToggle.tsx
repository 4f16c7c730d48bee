import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import { getLocalReminderTime } from '@/data/users/contract/reminders';
import { useCurrentUserQuery } from '@/data/users/currentUser';
import { useMe } from '@/data/users/MeContext';
import { useUserUpdate } from '@/data/users/ownWrites';
import { formatTimeMedian } from '@/format/dates';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { DateTimePicker } from '@/ui/dates/DateTimePicker';
import { DaySelector } from '@/ui/dates/DaySelector';
import { WEEK_DAYS } from '@/ui/dates/weeks';
import { tellFailedWrite } from '@/ui/notices/failedWrites';
import { OKA } from '@/ui/OKA';
import { getReminderDay, moveReminderDays } from './reminderDay';

type Reminder = Pick<MeRecord, 'reminderDays' | 'reminderTime' | 'timezoneOffset'>;

/** The same hour and days of the week on this device's clock, which may have moved to another time zone. */
function onThisClock(reminder: Reminder): Reminder {
  const reminderTime = getLocalReminderTime(reminder);
  return {
    reminderTime,
    reminderDays: moveReminderDays(reminder.reminderDays, reminderTime),
    timezoneOffset: reminderTime.getTimezoneOffset(),
  };
}

/** The days and the time of the practice reminder. Every change is saved immediately. */
export function DayReminderToggle({ isDark = false }: { isDark?: boolean }) {
  const { me } = useMe();
  // Another phone may change the reminder too.
  useCurrentUserQuery({
    args: { meUid: me.uid },
    options: { refetchOnMount: 'always', refetchOnWindowFocus: 'always' },
  });
  const { onUpdateRecord } = useUserUpdate();
  const [isOpen, setOpen] = useState(false);
  const { reminderDays, reminderTime } = onThisClock(me);

  const change = (choose: (reminder: Reminder) => Partial<Reminder>) => {
    const apply = (record: Reminder) => {
      const reminder = onThisClock(record);
      return onThisClock({ ...reminder, ...choose(reminder) });
    };
    void tellFailedWrite(onUpdateRecord(apply), isDark);
  };

  // Stores what the picker shows to users who haven't chosen anything yet, or the backend wouldn't know it.
  const storeShown = useEffectEvent(() => change(() => ({})));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the phone may travel while the page is open
  useEffect(() => storeShown(), [me.timeZone]);

  const toggleDay = (slot: number) => {
    const isOn = reminderDays[slot] !== null;
    change((reminder) => ({
      reminderDays: reminder.reminderDays.map((day, index) => {
        if (index !== slot) return day;
        return isOn ? null : getReminderDay(slot, reminder.reminderTime);
      }),
    }));
  };
  const setTime = (picked: Date) => {
    const time = new Date();
    time.setHours(picked.getHours(), picked.getMinutes());
    change(() => ({ reminderTime: time, timezoneOffset: time.getTimezoneOffset() }));
  };

  const box = [styles.box, !isDark && styles.lightBox];
  const time = formatTimeMedian(reminderTime);
  return (
    <View style={styles.column}>
      <View style={box}>
        <OKA.Text.H5 white={isDark}>Days of the week</OKA.Text.H5>
        <View style={styles.days}>
          {WEEK_DAYS.map((name, slot) => (
            <DaySelector
              key={name}
              label={name.charAt(0)}
              aria-label={name}
              active={reminderDays[slot] !== null}
              isDark={isDark}
              onPress={() => toggleDay(slot)}
            />
          ))}
        </View>
      </View>
      <View style={[box, styles.time]}>
        <OKA.Text.H5 white={isDark}>Reminder time</OKA.Text.H5>
        <PlainPressable
          aria-label={`Reminder time, ${time}`}
          onPress={() => setOpen(true)}
          style={[styles.pill, { backgroundColor: Colors[isDark ? 'CosmicHaze' : 'Paper'] }]}
        >
          <OKA.Text.Body2 noLineHeight white={isDark}>
            {time}
          </OKA.Text.Body2>
        </PlainPressable>
      </View>
      <DateTimePicker
        mode="time"
        minuteStep={15}
        title="Reminder time"
        confirmText="Set time"
        value={reminderTime}
        isDark={isDark}
        onConfirm={setTime}
        isOpen={isOpen}
        setOpen={setOpen}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', gap: Space.M },
  box: { gap: Space.M, padding: Space.M, borderRadius: Radius.M },
  lightBox: { backgroundColor: Colors.White },
  /** As wide as the box, so that narrow phones have room for a finger on each day. */
  days: { flexDirection: 'row', justifyContent: 'space-around', marginHorizontal: -Space.M },
  time: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  pill: { paddingVertical: Space.XS, paddingHorizontal: Space.S, borderRadius: Radius.Round },
});
