import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { goTo } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { TRK_DEMO_STUDIO } from '@/base/tracking/TRK_DEMO_STUDIO';
import { track } from '@/base/tracking/track';
import { Currency } from '@/data/shop/contract/items';
import { STUDIO_DEMO_ID } from '@/data/users/contract/onboarding';
import { formatPluralString } from '@/format/numbers';
import { VID_STUDIO } from '@/theme/VID_STUDIO';
import { OKA } from '@/ui/OKA';
import { getShownRewards } from './getShownRewards';
import { LoadingResult } from './LoadingResult';
import { ResultPage } from './ResultPage';
import { RewardContentNonToken } from './RewardContentNonToken';
import { RewardContentToken } from './RewardContentToken';
import { UNREVEALED_REWARD_COPY } from './UNREVEALED_REWARD_COPY';
import { useShownResult } from './useShownResult';
import { useStudioAchievements } from './useStudioAchievements';

/** The reward chest. It is opened once, then shows its rewards one by one. */
export function StudioCompleteTokenScreen() {
  const { studioId } = useRoute<RouteProp<RootParams, 'StudioCompleteToken'>>().params;
  const { rewards, isLoading } = useStudioAchievements(studioId);
  const { shown: contents = [], goOn } = useShownResult(getShownRewards(rewards), isLoading);
  const [isOpen, setOpen] = useState(false);
  const [index, setIndex] = useState(0);
  const isDemo = studioId === STUDIO_DEMO_ID;
  const reward = contents[index];
  if (!reward) return <LoadingResult backgroundColor="Black" />;

  const visitShop = () => {
    track(TRK_DEMO_STUDIO.DemoShop);
    goOn();
    goTo('Shop', { isDemo: true });
  };
  const advance = () => (index < contents.length - 1 ? setIndex(index + 1) : goOn());
  const next = isDemo ? visitShop : advance;
  const { itemType, imageUrl, count, unit, description } = reward;
  const summary = formatPluralString(count, unit);
  const open = () => setOpen(true);
  return (
    <ResultPage
      hasRays
      hasSpotlight
      backgroundColor="Black"
      onContinue={isOpen && !isDemo ? advance : undefined}
      footer={
        isOpen && (
          // A key for each reward, since the second half of a double tap counts only on the same control.
          <OKA.ButtonSticky
            key={index}
            isBelow
            isDark
            buttonText={isDemo ? 'Visit shop' : 'Continue'}
            onPress={next}
          />
        )
      }
    >
      {itemType === Currency.Token ? (
        <RewardContentToken
          rewardSummary={summary}
          rewardDescription={isDemo ? `${description} Let's buy something!` : description}
          onRevealed={open}
          onPostRevealPress={next}
        />
      ) : isOpen ? (
        <RewardContentNonToken
          key={index}
          imageUrl={imageUrl}
          headline="You got"
          title={summary}
          body={description}
          onPressImage={advance}
        />
      ) : (
        <RewardContentNonToken
          key="closed"
          isOnBlack
          imageUrl={VID_STUDIO.StudioChestOpenPlaceholder}
          {...UNREVEALED_REWARD_COPY}
          onPressImage={open}
        />
      )}
    </ResultPage>
  );
}
