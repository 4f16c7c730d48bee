import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { noop } from '@/base/noop';
import { useSheetTurn } from '@/common/useSheetTurn';
import { INVENTORY_MAP } from '@/data/shop/contract/INVENTORY_MAP';
import type { ClaimedReward, Reward } from '@/data/shop/contract/Reward';
import { deleteRewardFromCache, useClaimReward } from '@/data/shop/rewards';
import { formatPluralString } from '@/format/numbers';
import { useAnnounced } from '@/platform/announcements/useAnnounced';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { RowContext } from '@/ui/controls/rowContexts';
import { OKA } from '@/ui/OKA';
import { ANIMATION_DURATION_MS } from '@/ui/sheets/BaseSheet';

interface Props extends Reward {
  onFailed?: () => void;
  /** Shows a sheet while the reward is being claimed. Called when the user closes it before there is an answer. */
  onLeave?: () => void;
}

/** Claims a reward, then shows its contents page by page. */
export const NewRewardSheet = (props: Props) => (
  <RewardReveal key={`${props.source}-${props.rewardId}`} {...props} />
);

function RewardReveal({ source, rewardId, onFailed, onLeave }: Props) {
  const queryClient = useQueryClient();
  const { mutate: claim } = useClaimReward(queryClient);
  const [claimed, setClaimed] = useState<ClaimedReward>();
  const [position, setPosition] = useState(0);
  const [isOver, setOver] = useState(!rewardId && source !== 'daily');
  const hasTurn = useSheetTurn(!isOver);

  const isClaiming = useRef(false);
  useEffect(() => {
    if (!hasTurn || isClaiming.current) return;
    isClaiming.current = true;
    const onError = () => {
      setOver(true);
      onFailed?.();
    };
    claim({ source, rewardId }, { onSuccess: setClaimed, onError });
  }, [hasTurn, claim, source, rewardId, onFailed]);

  /** The parent unmounts this sheet, so it slides away first. */
  const closeThen = (then: () => void) => {
    setOver(true);
    setTimeout(then, ANIMATION_DURATION_MS);
  };
  if (!claimed) {
    return (
      onLeave && (
        <OKA.Sheet.Base center modalVisible={hasTurn} setModalVisible={() => closeThen(onLeave)}>
          <OKA.Text.H2 center>Opening your gift…</OKA.Text.H2>
          <View style={styles.opening}>
            <OKA.Loading />
          </View>
        </OKA.Sheet.Base>
      )
    );
  }

  const pages = getRewardPages(claimed);
  const page = pages[position];
  if (!page) return null;
  const isLast = position === pages.length - 1;
  const goOn = () =>
    isLast
      ? closeThen(() => deleteRewardFromCache({ queryClient, reward: { source, rewardId } }))
      : setPosition(position + 1);
  return (
    <OKA.Sheet.Base center isDisableSwipe isDisableBackdrop modalVisible={hasTurn} setModalVisible={noop}>
      <RewardPage {...page} isOpening={position === 0 && !onLeave} />
      <OKA.Space.M />
      {/* Each page has its own button, so that a double tap doesn't take away the next one unseen. */}
      <RowContext value={`${position}`}>
        <OKA.Button.Primary onPress={goOn}>
          {isLast ? 'Sweet!' : position === 0 ? 'See rewards' : 'Continue'}
        </OKA.Button.Primary>
      </RowContext>
    </OKA.Sheet.Base>
  );
}

interface RewardPageProps {
  image: string;
  heading: string;
  text: string;
  /** Whether the sheet opens with this page. Screen readers notice that themselves, but not the next page. */
  isOpening: boolean;
}

function RewardPage({ image, heading, text, isOpening }: RewardPageProps) {
  useAnnounced(isOpening ? undefined : [heading, text].filter(Boolean).join('. '));
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={styles.scroll}
      contentContainerStyle={styles.page}
    >
      <OKA.Image asset={{ uri: image }} width={Width.ImageXXL} height={Width.ImageXXL} />
      <OKA.Space.M />
      <OKA.Text.Overline color="Pebble">Reward unlocked</OKA.Text.Overline>
      <OKA.Space.XS />
      <OKA.Text.H2 center>{heading}</OKA.Text.H2>
      <OKA.Space.S />
      <OKA.Text.Body1 center>{text}</OKA.Text.Body1>
      <OKA.Space.L />
    </ScrollView>
  );
}

/** The reward as a whole, then each item that this version of the app knows. */
const getRewardPages = ({
  title,
  description,
  imageUrl,
  items,
}: ClaimedReward): Omit<RewardPageProps, 'isOpening'>[] => [
  { image: imageUrl, heading: title, text: description },
  ...items.flatMap(({ itemType, count }) => {
    const item = INVENTORY_MAP[itemType];
    if (!item) return [];
    const heading = count > 1 ? formatPluralString(count, item.title) : item.title;
    return [{ image: item.image, heading, text: item.bio }];
  }),
];

const styles = StyleSheet.create({
  opening: { alignSelf: 'stretch', height: Space.XXXXXL },
  scroll: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  page: { alignItems: 'center' },
});
