import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { useStudioIsMine } from '@/data/studios/useStudioIsMine';
import { useDockedStudioContext } from '@/features/studio/engine/public/studioHooks';
import { useNowPlayingSong } from '@/features/studio/player/nowPlayingSong';
import { StudioEnter } from '@/features/studio/player/StudioEnter';
import { StudioVideoBackground } from '@/features/studio/player/StudioVideoBackground';
import { useBackPress } from '@/platform/backButton/useBackPress';
import { ProfileLoading } from '@/ui/layout/ProfileLoading';
import { OKA } from '@/ui/OKA';
import { StudioDuring } from './StudioDuring';
import { TeleportCountdownOverlay } from './TeleportCountdownOverlay';

/** The studio that the user is listening to, on the whole screen. */
export function StudioSoloPage() {
  const { studio, agoraToken, dockState } = useDockedStudioContext();
  useBackPress(useScreenFocus() && dockState === 'expanded', () => true);
  return (
    <OKA.Page backgroundColor="DeepSpace" includeStatusBar={dockState === 'expanded'}>
      {studio && agoraToken ? <ListenedStudio studio={studio} /> : <ProfileLoading />}
    </OKA.Page>
  );
}

function ListenedStudio({ studio }: { studio: StudioRecord }) {
  const isMine = useStudioIsMine(studio);
  return (
    <>
      <StudioVideoBackground studio={studio} />
      <StudioDuring studio={studio} nowPlayingSong={useNowPlayingSong(studio)} />
      {isMine && <StudioEnter isPrivate={studio.isPrivate} />}
      {studio.nextStudioId && <TeleportCountdownOverlay studio={studio} />}
    </>
  );
}
