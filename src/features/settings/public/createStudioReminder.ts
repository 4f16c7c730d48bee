import { noop } from '@/base/noop';
import { services } from '@/base/services';

const REMINDER_ID = 'create-studio';
const EVENING_HOUR = 18;

/** This evening at seven or, from six o'clock, tomorrow at five in the afternoon. */
export function getFirstStudioReminderTime(now: Date): Date {
  const time = new Date(now);
  if (now.getHours() < EVENING_HOUR) {
    time.setHours(19, 0, 0, 0);
  } else {
    time.setDate(now.getDate() + 1);
    time.setHours(17, 0, 0, 0);
  }
  return time;
}

/** Reminds new users to open their first studio. */
export const scheduleStudioReminder = (): Promise<void> =>
  services().notifications.schedule({
    id: REMINDER_ID,
    title: 'Practice makes perfect',
    body: "It's time to create your first studio!",
    at: getFirstStudioReminderTime(new Date()),
  });

export const cancelCreateStudioReminder = (): void =>
  void services().notifications.dismiss(REMINDER_ID).catch(noop);
