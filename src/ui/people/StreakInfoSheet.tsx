import { formatPluralString } from '@/format/numbers';
import { Lottie } from '@/platform/lottie/Lottie';
import { Width } from '@/theme/Width';
import { flame } from '@/ui/animations/flame';
import { OKA } from '@/ui/OKA';

export interface StreakOwner {
  name: string;
  /** The longest streak so far. */
  streakCount: number;
}

interface Props {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  user: StreakOwner;
  /** The current streak. */
  streakCount: number;
}

export const StreakInfoSheet = ({ modalVisible, setModalVisible, user, streakCount }: Props) => (
  <OKA.Sheet.Base center modalVisible={modalVisible} setModalVisible={setModalVisible}>
    <OKA.Box
      center
      padding="None"
      borderRadius="Round"
      backgroundColor="Paper"
      style={{ width: Width.ImageXXL, height: Width.ImageXXL, overflow: 'hidden' }}
    >
      <Lottie source={flame} width={(Width.ImageXXL * flame.w) / flame.h} height={Width.ImageXXL} />
    </OKA.Box>
    <OKA.Space.M />
    <OKA.Text.H2 center>{`${streakCount} day streak`}</OKA.Text.H2>
    <OKA.Space.S />
    <OKA.Text.Body1 center>
      {`That’s ${streakCount} day${streakCount === 1 ? '' : 's'} of consecutive practice.\n ${user.name} is on a roll!`}
    </OKA.Text.Body1>
    <OKA.Space.L />
    <OKA.PillIconLabel label={`Highest streak: ${formatPluralString(user.streakCount, 'day')}`} />
    <OKA.Space.M />
  </OKA.Sheet.Base>
);
