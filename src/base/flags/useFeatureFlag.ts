/*
 * Gives a component the current flag and renders it again when the manager stores a changed one.
 */
import { useEffect, useState } from 'react';
import { FeatureFlag } from './FeatureFlag';
import type { FeatureFlagKey } from './FeatureFlagKey';
import { FeatureFlagManager } from './FeatureFlagManager';

export function useFeatureFlag(key: FeatureFlagKey): FeatureFlag {
  const manager = FeatureFlagManager.get();
  const [flag, setFlag] = useState(() => manager.flag(key) ?? new FeatureFlag(key));
  useEffect(() => {
    manager.subscribe(key, setFlag);
    // Catches a change made between the first render and the subscription, or a new `key`.
    setFlag((held) => manager.flag(key) ?? held);
    void manager.initialize().then(() => manager.fetch());
    return () => manager.unsubscribe(key, setFlag);
  }, [manager, key]);
  return flag;
}

export const useFeatureFlagEnabled = (key: FeatureFlagKey): boolean => useFeatureFlag(key).isOn();
