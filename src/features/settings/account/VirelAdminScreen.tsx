import { SettingListItem } from '@/features/settings/SettingListItem';
import { SettingsPage } from '@/features/settings/SettingsPage';
import { OKA } from '@/ui/OKA';
import { useOnboardingDebuggingMenu } from './useOnboardingDebuggingMenu';

/** Lets administrators repeat the onboarding with their own account. */
export function VirelAdminScreen() {
  const { handleOpenOnboardingMenu } = useOnboardingDebuggingMenu();
  return (
    <SettingsPage title="Admin">
      <OKA.Space.L />
      <SettingListItem label="Onboarding" onPress={handleOpenOnboardingMenu} />
    </SettingsPage>
  );
}
