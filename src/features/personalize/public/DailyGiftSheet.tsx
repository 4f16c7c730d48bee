import { useRewardsQuery } from '@/data/shop/rewards';
import { formatHHMMfromMins, MINUTE } from '@/format/durations';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { useSecondsTick } from '@/ui/progress/useSecondsTick';
import { NewRewardSheet } from './NewRewardSheet';

interface Props {
  /** Claims and shows today's gift. */
  hasReward: boolean;
  /** Called when the gift can't be opened now, or the user doesn't wait for it. */
  onLeave: () => void;
  /** Shows the time until the next gift. */
  showCountdown: boolean;
  setShowCountdown: (isShown: boolean) => void;
}

export function DailyGiftSheet({ hasReward, onLeave, showCountdown, setShowCountdown }: Props) {
  const { onShowError } = useToasts();
  const close = () => setShowCountdown(false);
  const tellFailure = () => {
    onShowError('Unable to open your daily gift');
    onLeave();
  };
  return (
    <>
      {hasReward && <NewRewardSheet source="daily" onFailed={tellFailure} onLeave={onLeave} />}
      <OKA.Sheet.Base
        center
        modalVisible={showCountdown}
        setModalVisible={setShowCountdown}
        buttonText="Back to Live now"
        onPress={close}
      >
        <OKA.Text.H2 center>Make a wish!</OKA.Text.H2>
        <OKA.Space.S />
        <OKA.Text.Body1 center>
          You've already claimed your daily gift today. Check back to see what you find.
        </OKA.Text.Body1>
        <OKA.Space.L />
        <OKA.Box full center borderRadius="M" backgroundColor="Paper">
          <OKA.Text.Overline color="Pebble">Next drop in</OKA.Text.Overline>
          <OKA.Space.XS />
          <Countdown />
        </OKA.Box>
        <OKA.Space.M />
      </OKA.Sheet.Base>
    </>
  );
}

/** Mounted only while its sheet is open, because it renders every second. */
function Countdown() {
  const availableAt = useRewardsQuery().data?.dailyRewardAvailableAt;
  const now = useSecondsTick();
  const left = availableAt === undefined ? 0 : new Date(availableAt).getTime() - now;
  return <OKA.Text.H1 role="none">{formatHHMMfromMins(Math.max(left, 0) / MINUTE)}</OKA.Text.H1>;
}
