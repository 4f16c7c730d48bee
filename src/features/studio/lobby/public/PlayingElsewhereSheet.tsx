import type { PressHandler } from '@/ui/controls/usePressGuard';
import { OKA } from '@/ui/OKA';

interface Props {
  isOpen: boolean;
  onLeaveAlone: () => void;
  onPlayHere: PressHandler;
}

/** For players whose own studio is open on another device. */
export const PlayingElsewhereSheet = ({ isOpen, onLeaveAlone, onPlayHere }: Props) => (
  <OKA.Sheet.Info
    center
    isDisableSwipe
    isDisableBackdrop
    modalVisible={isOpen}
    setModalVisible={onLeaveAlone}
    numberOfLines={4}
    title="You're playing on another device"
    body="Your studio is still open there. You can leave it alone, or go on playing here instead. "
    buttonTextSecondary="Play here instead"
    onPressSecondary={onPlayHere}
    buttonText="Leave it alone"
    onPress={onLeaveAlone}
  />
);
