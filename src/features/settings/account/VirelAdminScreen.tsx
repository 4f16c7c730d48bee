import type { OnboardingJourneyEntry } from '@/data/users/contract/onboarding';
import { useUserUpdate } from '@/data/users/ownWrites';
import {
  makeFTEOnboardingJourney,
  makeInitialOnboardingJourney,
} from '@/features/onboarding/public/onboardingJourney';
import { cancelCreateStudioReminder } from '@/features/settings/public/createStudioReminder';
import { SettingListItem } from '@/features/settings/SettingListItem';
import { SettingsPage } from '@/features/settings/SettingsPage';
import { showNotSaved } from '@/ui/notices/failedWrites';
import { OKA } from '@/ui/OKA';
import { usePopoverScreen } from '@/ui/sheets/usePopoverScreen';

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

/** A dialog that restarts the onboarding of the signed-in user. */
function useOnboardingDebuggingMenu() {
  const { onUpdateBasic } = useUserUpdate();
  const setJourney = async (entry: OnboardingJourneyEntry) => {
    if ((await onUpdateBasic([entry], 'onboardingJourney')) !== 'written') {
      showNotSaved();
    }
  };
  const { openPopover } = usePopoverScreen({
    title: { children: 'Set Onboard State to...', fontType: 'H3' },
    body: {
      children:
        "For debugging purposes, you may reset this user's onboarding state. FTE stands for 'first time user', AKA first day of use after onboarding",
      color: 'Pebble',
    },
    alignContent: 'left',
    buttons: [
      {
        text: 'Initial Onboarding',
        type: 'primary',
        onPress: () => void setJourney(makeInitialOnboardingJourney()),
      },
      {
        text: 'FTE User',
        type: 'secondary',
        onPress: () => void setJourney(makeFTEOnboardingJourney(new Date())),
      },
      { text: 'Cancel First time reminder', type: 'secondary', onPress: cancelCreateStudioReminder },
    ],
  });
  return { handleOpenOnboardingMenu: openPopover };
}
