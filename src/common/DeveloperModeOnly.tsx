import { type PropsWithChildren, useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { OKA } from '@/ui/OKA';
import { useDeveloperMode } from './DeveloperModeContext';

type Props = PropsWithChildren<{ title: string; description: string; style?: StyleProp<ViewStyle> }>;

/** Shows its content to the app's own staff while they have developer mode switched on. */
export function DeveloperModeOnly({ title, description, style, children }: Props) {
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
