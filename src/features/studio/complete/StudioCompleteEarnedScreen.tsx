/*
 * Presents an unlocked room upgrade and its place among six steps. Continuing, by button or by
 * Back, starts two writes, one that records the item and one that puts it into the user's room,
 * and then moves on.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { RootParams } from '@/base/navigation/RootParams';
import { DIM_WIDTH } from '@/base/screen';
import type { EarnableItem } from '@/data/progress/roomUpgrades';
import { useUserUpdate } from '@/data/users/ownWrites';
import { IMG_PERSONALIZE } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { showNotSaved } from '@/ui/notices/failedWrites';
import { OKA } from '@/ui/OKA';
import { LoadingResult, ResultPage, ResultText } from './ResultPage';
import { useShownResult } from './useShownResult';
import { useStudioAchievements } from './useStudioAchievements';

const PICTURE = DIM_WIDTH - 2 * Space.L;

/** A room upgrade unlocked by the user's XP. "Continue" applies it. */
export function StudioCompleteEarnedScreen() {
  const { studioId } = useRoute<RouteProp<RootParams, 'StudioCompleteEarned'>>().params;
  const { earned, isLoading } = useStudioAchievements(studioId);
  const { shown, goOn } = useShownResult(earned, isLoading);
  const claim = useClaimRoom();
  if (!shown) return <LoadingResult />;
  const { title, body, uri, step } = shown;
  // The writes aren't awaited, so a slow connection doesn't hold the user on this page. A failure
  // is reported later by a notice.
  const moveIn = () => {
    void claim(shown);
    goOn();
  };
  return (
    <ResultPage hasRays onContinue={moveIn}>
      <OKA.Image asset={{ uri }} width={PICTURE} height={PICTURE} />
      <ResultText title={title} body={body} />
      <OKA.Image
        asset={{ uri: IMG_PERSONALIZE.roomProgress(step) }}
        width={(2 * DIM_WIDTH) / 3}
        height={Space.XL}
        role="img"
        aria-label={`Step ${step} of 6`}
      />
    </ResultPage>
  );
}

function useClaimRoom() {
  const { onEarnItem, onUpdateBasic } = useUserUpdate();
  return async ({ id }: EarnableItem): Promise<void> => {
    // The id holds the room and the step, separated by a comma. For example, "loft,3" is written
    // as ['v1', 'loft', 'aurora', '3']. A missing part becomes an empty string.
    const [room = '', step = ''] = id.split(',');
    // Both writes start at once and are independent, so one may succeed while the other fails. The
    // notice appears once, even if both fail.
    const outcomes = await Promise.all([
      onEarnItem(id),
      onUpdateBasic(['v1', room, 'aurora', step], 'vectorRoom'),
    ]);
    if (outcomes.includes('failed')) showNotSaved(true);
  };
}
