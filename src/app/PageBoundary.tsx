import { type PropsWithChildren, type ReactElement, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { goBack, isHomeInFront } from '@/base/navigation/navigate';
import { useIsRouteOpen } from '@/base/navigation/useIsRouteOpen';
import { watchRoutes } from '@/base/navigation/watchRoutes';
import { useBackPress } from '@/platform/backButton/useBackPress';
import { Space } from '@/theme/Space';
import { ErrorBoundary } from '@/ui/layout/ErrorBoundary';
import { OKA } from '@/ui/OKA';

/** Contains the failure of a page, so that everything around it keeps working. */
export const PageBoundary = ({ children }: PropsWithChildren) => (
  <ErrorBoundary fallback={(retry) => <FailedPage onRetry={retry} />}>{children}</ErrorBoundary>
);

/** A `screenLayout` that wraps each screen of a navigator in a boundary. */
export const inPageBoundary = ({ children }: { children: ReactElement }) => (
  <PageBoundary>{children}</PageBoundary>
);

function FailedPage({ onRetry }: { onRetry: () => void }) {
  const isHome = useSyncExternalStore(watchRoutes, isHomeInFront);
  const isPlaying = useIsRouteOpen('StudioPerformance');
  // The user's own studio goes on meanwhile, and couldn't be ended without its page.
  useBackPress(isHome && isPlaying, () => true);
  return (
    <View style={styles.page} role="alert">
      <OKA.Text.H3 center>This page could not be opened</OKA.Text.H3>
      <OKA.Space.XL />
      <OKA.Button.Primary onPress={isHome ? onRetry : goBack}>{isHome ? 'Retry' : 'Back'}</OKA.Button.Primary>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: Space.L,
    backgroundColor: 'white',
  },
});
