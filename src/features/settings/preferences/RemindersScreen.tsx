import { DayReminderToggle } from '@/features/settings/public/DayReminderToggle';
import { SettingsPage } from '@/features/settings/SettingsPage';

/** When the practice reminder comes. */
export const RemindersScreen = () => (
  <SettingsPage title="Reminder time" backgroundColor="Paper">
    <DayReminderToggle />
  </SettingsPage>
);
