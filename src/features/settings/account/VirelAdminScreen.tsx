import { SettingListItem } from '@/features/settings/SettingListItem';
import { SettingsPage } from '@/features/settings/SettingsPage';
import { OKA } from '@/ui/OKA';
import { useOnboardingDebuggingMenu } from './useOnboardingDebuggingMenu';

/** Tools with which administrators try the app's first steps on themselves. */
export function VirelAdminScreen() {
  const { handleOpenOnboardingMenu } = useOnboardingDebuggingMenu();
  return (
    <SettingsPage title="Admin">
      <OKA.Space.L />
      <SettingListItem label="Onboarding" onPress={handleOpenOnboardingMenu} />
    </SettingsPage>
  );
}
