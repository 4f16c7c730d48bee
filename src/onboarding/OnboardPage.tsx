import type { PropsWithChildren } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OKA } from '@/ui/OKA';
import { ONBOARD_NAV_HEIGHT } from './ONBOARD_NAV_HEIGHT';

/** The white page of a step; its content starts beneath the bar with the progress line. */
export function OnboardPage({ center, children }: PropsWithChildren<{ center?: boolean }>) {
  const insets = useSafeAreaInsets();
  return (
    <OKA.Page center={center} padding="M" style={{ paddingTop: insets.top + ONBOARD_NAV_HEIGHT }}>
      {children}
    </OKA.Page>
  );
}
