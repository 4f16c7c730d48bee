import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { FeatureFlagKey } from '@/base/flags/FeatureFlagKey';
import { useFeatureFlagEnabled } from '@/base/flags/useFeatureFlag';
import { serverNow } from '@/base/serverTime';
import type { LiveNowStudio } from '@/data/studios/contract/LiveNowStudio';
import { usePreviewSound } from '@/features/studio/engine/public/studioHooks';
import { OKA } from '@/ui/OKA';
import { PreviewStatusText } from './PreviewStatusText';

const SECOND = 1000;

interface Props {
  studio: LiveNowStudio;
  token: string;
  /** Unix time in seconds. */
  tokenExpiry: number;
  joinStudio: (previewTime: number) => void;
  timeElapsed: RefObject<number>;
}

/** Plays the studio's sound until the preview token expires, then joins the studio if auto-join is on. */
export function StudioAudioPreview({ studio, token, tokenExpiry, joinStudio, timeElapsed }: Props) {
  const isAutoJoin = useFeatureFlagEnabled(FeatureFlagKey.StudioPreviewAutoJoin);
  const [length] = useState(() => tokenExpiry - serverNow() / SECOND);
  const [elapsed, setElapsed] = useState(0);
  const remaining = length - elapsed;

  /** Returns true once the preview is over. */
  const tick = useEffectEvent(() => {
    timeElapsed.current += 1;
    setElapsed(timeElapsed.current);
    if (timeElapsed.current < length) return false;
    if (isAutoJoin) joinStudio(timeElapsed.current);
    return true;
  });
  useEffect(() => {
    if (length <= 0) return;
    const timer = setInterval(() => tick() && clearInterval(timer), SECOND);
    return () => clearInterval(timer);
  }, [length]);

  if (remaining <= 0) return <PreviewStatusText body="Join to continue listening" />;
  return (
    <>
      <StudioSound studio={studio} token={token} />
      {isAutoJoin ? (
        <OKA.Text.Desc1
          center
          color="Gravity"
        >{`Joining in ${Math.round(remaining)} seconds`}</OKA.Text.Desc1>
      ) : (
        <PreviewStatusText body="Previewing audio" withAudioIndicator />
      )}
    </>
  );
}

/** Plays the sound while it is mounted. */
function StudioSound({ studio, token }: Pick<Props, 'studio' | 'token'>) {
  usePreviewSound(studio, token);
  return null;
}
