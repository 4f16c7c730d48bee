import { createContext, type PropsWithChildren, useContext, useEffect, useMemo, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { FeatureFlagKey } from '@/base/flags/FeatureFlagKey';
import { useFeatureFlagEnabled } from '@/base/flags/useFeatureFlag';
import { noop } from '@/base/noop';
import { OKA } from '@/ui/OKA';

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

const without = (features: readonly DeveloperFeature[], title: string, description: string) => {
  const index = features.findIndex((one) => one.title === title && one.description === description);
  return features.filter((_, position) => position !== index);
};

type DeveloperModeOnlyProps = PropsWithChildren<{
  title: string;
  description: string;
  style?: StyleProp<ViewStyle>;
}>;

/** Shows its content to the app's own staff while they have developer mode switched on. */
export function DeveloperModeOnly({ title, description, style, children }: DeveloperModeOnlyProps) {
  const { isDeveloperMode, registerDeveloperModeFeature, unregisterDeveloperModeFeature } =
    useDeveloperMode();
  useEffect(() => {
    registerDeveloperModeFeature(title, description);
    return () => unregisterDeveloperModeFeature(title, description);
  }, [title, description, registerDeveloperModeFeature, unregisterDeveloperModeFeature]);
  if (!isDeveloperMode) return null;
  return (
    <OKA.View full grow backgroundColor="Aurora40" style={style}>
      {children}
    </OKA.View>
  );
}
