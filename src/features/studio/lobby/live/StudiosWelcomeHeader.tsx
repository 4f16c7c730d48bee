import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TRK_ONBOARD } from '@/base/tracking/TRK_ONBOARD';
import { track } from '@/base/tracking/track';
import { useListenStatsQuery } from '@/data/progress/practiceStats';
import { OnboardListenerState } from '@/data/users/contract/onboarding';
import { useMe } from '@/data/users/MeContext';
import { useConnectOnboard } from '@/data/users/useConnectOnboard';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

/** Invites users who have never listened to join a studio. */
export function StudiosWelcomeHeader() {
  const { uid, onboardListenerState } = useMe().me;
  const { isFetched } = useListenStatsQuery({ args: { meUid: uid } });
  const { updateOnboardListenerState } = useConnectOnboard();
  const insets = useSafeAreaInsets();
  const isNew = onboardListenerState <= OnboardListenerState.New;
  // Once the stats are loaded, users who have listened before see the full tab instead.
  if (!isFetched) return null;

  const skip = () => {
    track(TRK_ONBOARD.FTEJoinStudioSkipped);
    updateOnboardListenerState(OnboardListenerState.Finished);
  };
  return (
    <View style={{ paddingTop: insets.top + Space.L, paddingHorizontal: Space.M, paddingBottom: Space.L }}>
      <OKA.Text.H1>Explore live studios</OKA.Text.H1>
      <OKA.Space.XS />
      <OKA.Text.Body2 color="Pebble">
        {`See how others practice live. Try tapping on ${
          isNew ? 'someone to drop in and listen.' : 'another studio to continue.'
        }`}
      </OKA.Text.Body2>
      {!isNew && (
        <>
          <OKA.Space.S />
          <OKA.Text.Body2 bold role="link" onPress={skip}>
            {'Skip for now >'}
          </OKA.Text.Body2>
        </>
      )}
    </View>
  );
}
