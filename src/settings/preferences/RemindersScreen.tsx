import { DayReminderToggle } from '../public/DayReminderToggle';
import { SettingsPage } from '../SettingsPage';

/** When the practice reminder comes. */
export const RemindersScreen = () => (
  <SettingsPage title="Reminder time" backgroundColor="Paper">
    <DayReminderToggle />
  </SettingsPage>
);
