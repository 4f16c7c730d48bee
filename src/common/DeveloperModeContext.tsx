import { createContext, type PropsWithChildren, useContext, useMemo, useState } from 'react';
import { FeatureFlagKey } from '@/base/flags/FeatureFlagKey';
import { useFeatureFlagEnabled } from '@/base/flags/useFeatureFlag';
import { noop } from '@/base/noop';

/** A block of a screen that only the app's own staff can see. */
interface DeveloperFeature {
  title: string;
  description: string;
}

interface DeveloperModeValue {
  isDeveloperModeAllowed: boolean;
  isDeveloperMode: boolean;
  toggleDeveloperMode(): void;
  /** The blocks on all open screens. */
  availableFeatures: readonly DeveloperFeature[];
  registerDeveloperModeFeature(title: string, description: string): void;
  unregisterDeveloperModeFeature(title: string, description: string): void;
}

const NOT_ALLOWED: DeveloperModeValue = {
  isDeveloperModeAllowed: false,
  isDeveloperMode: false,
  toggleDeveloperMode: noop,
  availableFeatures: [],
  registerDeveloperModeFeature: noop,
  unregisterDeveloperModeFeature: noop,
};

const DeveloperModeContext = createContext(NOT_ALLOWED);

export const useDeveloperMode = () => useContext(DeveloperModeContext);

const without = (features: readonly DeveloperFeature[], title: string, description: string) => {
  const index = features.findIndex((one) => one.title === title && one.description === description);
  return features.filter((_, position) => position !== index);
};

/** Developer mode isn't stored: it lasts until the app closes. */
export function DeveloperModeProvider({ children }: PropsWithChildren) {
  const isAllowed = useFeatureFlagEnabled(FeatureFlagKey.AdminDeveloperMode);
  const [isSwitchedOn, setSwitchedOn] = useState(isAllowed);
  const [availableFeatures, setFeatures] = useState<readonly DeveloperFeature[]>([]);
  const [operations] = useState(() => ({
    toggleDeveloperMode: () => setSwitchedOn((isOn) => !isOn),
    registerDeveloperModeFeature: (title: string, description: string) =>
      setFeatures((features) => [...features, { title, description }]),
    unregisterDeveloperModeFeature: (title: string, description: string) =>
      setFeatures((features) => without(features, title, description)),
  }));
  const value = useMemo(
    () =>
      isAllowed
        ? { isDeveloperModeAllowed: true, isDeveloperMode: isSwitchedOn, availableFeatures, ...operations }
        : NOT_ALLOWED,
    [isAllowed, isSwitchedOn, availableFeatures, operations],
  );
  return <DeveloperModeContext.Provider value={value}>{children}</DeveloperModeContext.Provider>;
}
