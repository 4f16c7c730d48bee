import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { goTo } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { DIM_WIDTH } from '@/base/screen';
import { TRK_DEMO_STUDIO } from '@/base/tracking/events';
import { track } from '@/base/tracking/track';
import { Currency } from '@/data/shop/contract/items';
import type { StudioEndStats } from '@/data/studios/contract/studioEnd';
import { STUDIO_DEMO_ID } from '@/data/users/contract/onboarding';
import { formatPluralString } from '@/format/numbers';
import { Space } from '@/theme/Space';
import { VID_STUDIO } from '@/theme/videos';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { OKA } from '@/ui/OKA';
import { REWARD_ASSETS, type RewardAsset } from './REWARD_ASSETS';
import { LoadingResult, ResultPage, ResultText } from './ResultPage';
import { RewardContentToken, UNREVEALED_REWARD_COPY } from './RewardContentToken';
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

const PICTURE_SIDE = DIM_WIDTH - 2 * Space.L;

interface RewardContentNonTokenProps {
  imageUrl: string;
  /** Whether the picture has a black background, which is then removed by blending. */
  isOnBlack?: boolean;
  headline: string;
  title: string;
  body: string;
  onPressImage: PressHandler;
}

/** A reward that isn't tokens, or the closed chest before it is opened. */
const RewardContentNonToken = ({
  imageUrl,
  isOnBlack,
  headline,
  title,
  body,
  onPressImage,
}: RewardContentNonTokenProps) => (
  <>
    <OKA.Image
      asset={{ uri: imageUrl }}
      width={PICTURE_SIDE}
      height={PICTURE_SIDE}
      aria-label={title}
      onPress={onPressImage}
      containerStyle={isOnBlack && { mixBlendMode: 'lighten' }}
    />
    <ResultText overline={headline} title={title} body={body} />
  </>
);

interface ShownReward extends RewardAsset {
  count: number;
}

/**
 * The rewards in display order, or undefined if there are none. Skips items that this version of the app
 * doesn't know.
 */
function getShownRewards(rewards: StudioEndStats['rewards'] | null): ShownReward[] | undefined {
  const granted = Object.values(rewards ?? {});
  const shown = REWARD_ASSETS.flatMap((asset) => {
    const reward = granted.find(({ itemType }) => itemType === asset.itemType);
    return reward ? { ...asset, count: reward.count } : [];
  });
  return shown.length > 0 ? shown : undefined;
}
