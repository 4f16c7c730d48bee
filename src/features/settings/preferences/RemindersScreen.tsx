import { DayReminderToggle } from '@/features/settings/public/DayReminderToggle';
import { SettingsPage } from '@/features/settings/SettingsPage';

export const RemindersScreen = () => (
  <SettingsPage title="Reminder time" backgroundColor="Paper">
    <DayReminderToggle />
  </SettingsPage>
);
