/*
 * Shows the badge found among the studio's achievements, with its picture, title and description.
 * The achievements go through useShownResult, which supplies both the badge to show and the step
 * that "Continue" and Back take.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { RootParams } from '@/base/navigation/RootParams';
import { DIM_WIDTH } from '@/base/screen';
import { getBadgePicture } from '@/data/progress/badges';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { LoadingResult, ResultPage, ResultText } from './ResultPage';
import { useShownResult } from './useShownResult';
import { useStudioAchievements } from './useStudioAchievements';

const PICTURE = DIM_WIDTH - 2 * Space.M;

export function StudioCompleteBadgeScreen() {
  const { studioId } = useRoute<RouteProp<RootParams, 'StudioCompleteBadge'>>().params;
  const { badge, isLoading } = useStudioAchievements(studioId);
  const { shown, goOn } = useShownResult(badge, isLoading);
  // Must stay below the hooks, which have to run in the same order on every render.
  if (!shown) return <LoadingResult />;
  // Only the types "Streak" and "Day" are announced as a personal record.
  const { type, title, description } = shown;
  return (
    <ResultPage hasRays onContinue={goOn}>
      <OKA.Image asset={{ uri: getBadgePicture(shown) }} width={PICTURE} height={PICTURE} />
      <ResultText
        overline={type === 'Streak' || type === 'Day' ? 'Personal Record' : undefined}
        title={title}
        body={description}
      />
    </ResultPage>
  );
}
