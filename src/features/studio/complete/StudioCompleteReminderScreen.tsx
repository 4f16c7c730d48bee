import { useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goToTab } from '@/base/navigation/navigate';
import { TRK_ONBOARD } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import { refetchCurrentUser } from '@/data/users/currentUser';
import { useUserUpdate } from '@/data/users/ownWrites';
import { DayReminderToggle } from '@/features/settings/public/DayReminderToggle';
import { IMG_STUDIO } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { showNotSaved } from '@/ui/notices/failedWrites';
import { OKA } from '@/ui/OKA';
import { ResultPage, ResultText } from './ResultPage';

/** Offers practice reminders after the first studio. */
export function StudioCompleteReminderScreen() {
  const queryClient = useQueryClient();
  const { onUpdateFields } = useUserUpdate();
  const { bottom } = useSafeAreaInsets();

  const store = async (choice: Partial<MeRecord>) => {
    if ((await onUpdateFields(choice)) === 'failed') showNotSaved();
    else await refetchCurrentUser(queryClient);
  };
  const leave = (event: string, choice: Partial<MeRecord>) => {
    track(event);
    goToTab('Dashboard');
    void store(choice);
  };
  return (
    <ResultPage
      footer={
        <View style={[styles.buttons, { paddingBottom: bottom + Space.L }]}>
          <OKA.Button.Secondary
            isDark
            onPress={() => leave(TRK_ONBOARD.FTEReminderSkipped, { isPracticePing: false })}
          >
            Skip
          </OKA.Button.Secondary>
          <OKA.Button.Primary
            isDark
            onPress={() => leave(TRK_ONBOARD.FTEReminderSaved, { isPracticePing: true, isPushEnabled: true })}
          >
            Save
          </OKA.Button.Primary>
        </View>
      }
    >
      <OKA.Image asset={{ uri: IMG_STUDIO.ReminderBell }} width={Width.ImageXXL} height={Width.ImageXXL} />
      <ResultText title="Practice reminders" body="Strengthen your skills by practicing often!" />
      <DayReminderToggle isDark />
    </ResultPage>
  );
}

const styles = StyleSheet.create({ buttons: { gap: Space.S, padding: Space.M } });
