/*
 * Tells the user how much bonus XP the audience brought. The amount comes from the studio's
 * achievements and passes through useShownResult, which also supplies the way on.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { RootParams } from '@/base/navigation/RootParams';
import { IMG_STUDIO } from '@/theme/pictures';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';
import { LoadingResult, ResultPage, ResultText } from './ResultPage';
import { useShownResult } from './useShownResult';
import { useStudioAchievements } from './useStudioAchievements';

/** Bonus XP for having had listeners. */
export function StudioCompleteBonusScreen() {
  const { studioId } = useRoute<RouteProp<RootParams, 'StudioCompleteBonus'>>().params;
  const { studio, isLoading } = useStudioAchievements(studioId);
  // A bonus of 0 becomes undefined and so counts as no result, like a studio that isn't there. A
  // bonus of 50 is kept and shown as "a 50 XP bonus".
  const { shown, goOn } = useShownResult(studio?.bonusXpCountFromListeners || undefined, isLoading);
  if (!shown) return <LoadingResult />;
  return (
    <ResultPage hasSpotlight backgroundColor="Black" onContinue={goOn}>
      <OKA.Image asset={{ uri: IMG_STUDIO.Clap }} width={Width.ImageXXXL} height={Width.ImageXXXL} />
      <ResultText
        title="We loved it."
        body={`You earned a ${shown} XP bonus for giving your audience a great listening experience!`}
      />
    </ResultPage>
  );
}
