import {
  type PropsWithChildren,
  type ReactElement,
  useContext,
  useEffect,
  useEffectEvent,
  useId,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { goBack, isHomeInFront } from '@/base/navigation/navigate';
import { navigationRef, watchRoutes } from '@/base/navigation/navigationRef';
import { useIsRouteOpen } from '@/base/navigation/useIsRouteOpen';
import { StudioEngineContext } from '@/features/studio/engine/StudioEngineContext';
import { useBackPress } from '@/platform/backButton/useBackPress';
import { takeFocus } from '@/platform/cover/takeFocus';
import { watchNetwork } from '@/platform/network/network';
import { reloadForMissingCode } from '@/platform/updates/updates';
import { Space } from '@/theme/Space';
import { ErrorBoundary } from '@/ui/layout/ErrorBoundary';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { OKA } from '@/ui/OKA';
import { TitleIdContext } from '@/ui/texts/TitleIdContext';
import { LateMark, MissingCodeError } from './load';

/** Contains the failure of a page, so that everything around it keeps working. */
export const PageBoundary = ({ children }: PropsWithChildren) => (
  <ErrorBoundary fallback={(retry, error) => <FailedPage error={error} onRetry={retry} />}>
    {children}
  </ErrorBoundary>
);

/** A `screenLayout` for the screens of a navigator: a new one takes the focus, and contains its own failures. */
export const inPageBoundary = ({ children }: { children: ReactElement }) => (
  <TitledPage>
    <PageBoundary>{children}</PageBoundary>
  </TitledPage>
);

function TitledPage({ children }: PropsWithChildren) {
  const page = useRef<View>(null);
  const titleId = useId();
  useEffect(() => takeFocus(page.current, titleId), [titleId]);
  return (
    <View ref={page} role="group" aria-labelledby={titleId} style={styles.titled}>
      <TitleIdContext value={titleId}>{children}</TitleIdContext>
    </View>
  );
}

function FailedPage({ error, onRetry }: { error: unknown; onRetry: () => void }) {
  const isHome = useSyncExternalStore(watchRoutes, isHomeInFront);
  const isPlaying = useIsRouteOpen('StudioPerformance');
  // The user's own studio keeps running, and couldn't be ended without its page.
  useBackPress(isHome && isPlaying, () => true);
  useReconnect(onRetry);
  const { isLoading, loadCode } = useCodeLoading(onRetry);
  if (isLoading) return <LateMark />;
  return (
    <View style={styles.page} role="alert">
      <ReadFailed onRetry={error instanceof MissingCodeError ? () => loadCode(error) : onRetry}>
        {!isHome && (
          <OKA.Button.Tertiary isSmall onPress={() => goBack()} buttonStyle={styles.back}>
            Back
          </OKA.Button.Tertiary>
        )}
      </ReadFailed>
    </View>
  );
}

/** Retries when the network is back, because the page's code may have failed to load without it. */
function useReconnect(onReconnect: () => void) {
  const report = useEffectEvent(onReconnect);
  useEffect(() => {
    let wasOffline = false;
    return watchNetwork((isConnected) => {
      if (isConnected && wasOffline) report();
      wasOffline = !isConnected;
    });
  }, []);
}

/**
 * Loads the page's code. If that still fails, the app itself is loaded again, since an update may have removed the code
 * of the old one. During the user's own studio, or once the user has gone on, only the page is tried again.
 */
function useCodeLoading(onLoaded: () => void) {
  const studios = useContext(StudioEngineContext);
  const [isLoading, setIsLoading] = useState(false);
  const loadCode = async ({ loadAgain }: MissingCodeError) => {
    setIsLoading(true);
    const page = navigationRef.getCurrentRoute()?.key;
    const mayReload = (isUpdated: boolean) =>
      navigationRef.getCurrentRoute()?.key === page &&
      // A studio whose own page couldn't load doesn't run yet, and the new app offers to return to it.
      studios?.played.state.current.studioId === undefined &&
      // Without an update, a reload may not help, and would take a listener out of the studio for nothing.
      (isUpdated || studios?.docked.state.current.studioId === undefined);
    const isLoaded = await loadAgain().then(
      () => true,
      () => false,
    );
    if (isLoaded) onLoaded();
    else setIsLoading(await reloadForMissingCode(mayReload));
  };
  return { isLoading, loadCode };
}

const styles = StyleSheet.create({
  titled: { flex: 1 },
  page: {
    flex: 1,
    justifyContent: 'center',
    padding: Space.L,
    backgroundColor: 'white',
  },
  back: { alignSelf: 'center' },
});
