import { useScreenFocus } from '@/app/base/navigation/useScreenFocus';
import { STUDIO_DEMO_ID } from '@/data/users/contract/onboarding';
import { useBackPress } from '@/platform/backButton/useBackPress';
import { OKA } from '@/ui/OKA';
import { StudioEnter } from './StudioEnter';
import { StudioPlayer } from './StudioPlayer';
import { useStudioQueries } from './useStudioQueries';

/** The studio in which a new player tries things out: nobody hears it, and it leaves no trace. */
export function StudioDemoScreen() {
  const { studio, nowPlayingSong } = useStudioQueries(STUDIO_DEMO_ID);
  useBackPress(useScreenFocus(), () => true);
  if (!studio?.isInitialized) return null;
  return (
    <OKA.Page backgroundColor="DeepSpace">
      <StudioPlayer studio={studio} nowPlayingSong={nowPlayingSong} agoraToken={STUDIO_DEMO_ID} />
      <StudioEnter isDemo />
    </OKA.Page>
  );
}
