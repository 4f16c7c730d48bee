/*
 * Runs a studio for its author alone. The studio id from the route is queried; once the record is
 * there and belongs to the user, JoinedStudio connects and hands the resulting token to
 * StudioPlayer, and until then LoadingPerformance fills the page. Somebody else's studio removes
 * this route by its key, as does the callback given to the connecting hook. A load error opens a
 * popover whose button restarts the app.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { removeRoute } from '@/app/base/navigation/navigate';
import type { RootParams } from '@/app/base/navigation/RootParams';
import { useScreenFocus } from '@/app/base/navigation/useScreenFocus';
import { restartApp } from '@/app/common/restartApp';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useMe } from '@/data/users/MeContext';
import type { SongMinRecord } from '@/data/works/contract/SongRecord';
import { useBackPress } from '@/platform/backButton/useBackPress';
import { useConnectStudioSolo } from '@/studio/engine/public/useConnectStudioSolo';
import { OKA } from '@/ui/OKA';
import { usePopoverScreen } from '@/ui/sheets/usePopoverScreen';
import { CONNECTION_PROBLEM } from './CONNECTION_PROBLEM';
import { LoadingPerformance } from './LoadingPerformance';
import { StudioEnter } from './StudioEnter';
import { StudioPlayer } from './StudioPlayer';
import { useStudioQueries } from './useStudioQueries';

/** The player's own studio while it runs. */
export function StudioPerformanceScreen() {
  const { key, params } = useRoute<RouteProp<RootParams, 'StudioPerformance'>>();
  const { studio, nowPlayingSong, loadError } = useStudioQueries(params.studioId);
  const { uid } = useMe().me;
  // A studio that has not loaded yet does not count as somebody else's, or the route would be
  // removed before the author is known.
  const isOfOthers = studio !== undefined && studio.authorId !== uid;
  useBackPress(useScreenFocus(), () => true);
  useLoadFailure(loadError);
  useEffect(() => {
    if (isOfOthers) removeRoute(key);
  }, [isOfOthers, key]);

  return (
    <OKA.Page backgroundColor="DeepSpace">
      {studio && !isOfOthers ? (
        <JoinedStudio studio={studio} nowPlayingSong={nowPlayingSong} routeKey={key} />
      ) : (
        <LoadingPerformance />
      )}
      {params.isPrivate !== undefined && <StudioEnter isPrivate={params.isPrivate} />}
    </OKA.Page>
  );
}

interface JoinedStudioProps {
  studio: StudioRecord;
  nowPlayingSong?: SongMinRecord;
  routeKey: string;
}

/**
 * A component of its own because hooks cannot be called conditionally: this way connecting starts
 * only after the author check has passed.
 */
function JoinedStudio({ studio, nowPlayingSong, routeKey }: JoinedStudioProps) {
  const agoraToken = useConnectStudioSolo(studio.id, () => removeRoute(routeKey));
  if (!agoraToken) return <LoadingPerformance />;
  return <StudioPlayer studio={studio} nowPlayingSong={nowPlayingSong} agoraToken={agoraToken} />;
}

function useLoadFailure(loadError: Error | undefined) {
  const { openPopover, closePopover } = usePopoverScreen({
    ...CONNECTION_PROBLEM,
    body: { children: 'Restart the app to try again.' },
    buttons: [{ text: 'Restart', onPress: restartApp }],
  });
  // Effect events keep these two functions out of the dependencies, so a new function on a later
  // render does not run the effect again.
  const open = useEffectEvent(openPopover);
  const close = useEffectEvent(closePopover);
  // A boolean instead of the error itself: a second error object leaves the popover open rather
  // than closing and reopening it.
  const hasFailed = loadError !== undefined;
  useEffect(() => {
    if (!hasFailed) return;
    open();
    // Runs when the error goes away, as when the studio loads after all, and on unmount.
    return () => close();
  }, [hasFailed]);
}
