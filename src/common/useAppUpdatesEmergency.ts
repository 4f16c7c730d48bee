import { useEffect } from 'react';
import { FeatureFlagKey } from '@/base/flags/FeatureFlagKey';
import { useFeatureFlagEnabled } from '@/base/flags/useFeatureFlag';
import { showAlert } from '@/platform/alerts/showAlert';
import { useAppUpdates } from './useAppUpdates';
import { useIsInStudio } from './useIsInStudio';

/** Asks for a restart over any screen if an update can't wait, but never during a studio. */
export function useAppUpdatesEmergency(): void {
  const isEmergency = useFeatureFlagEnabled(FeatureFlagKey.UpdatesEmergency);
  const { isUpdateAvailable, fetchUpdate } = useAppUpdates();
  const isDue = !useIsInStudio() && isEmergency && isUpdateAvailable;
  useEffect(() => {
    if (!isDue) return;
    showAlert('New updates! ', 'To receive the latest patch, please restart Virel', [
      { text: 'Restart', onPress: fetchUpdate },
    ]);
  }, [isDue, fetchUpdate]);
}
