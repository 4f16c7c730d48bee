import { type BadgeInfo, getBadgePicture } from '@/data/progress/badges';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';

interface Props {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  badge: (BadgeInfo & { isLocked?: boolean }) | undefined;
}

const SIZE = Width.Screen - 2 * Space.XL;

export const BadgeInfoSheet = ({ modalVisible, setModalVisible, badge }: Props) => (
  <OKA.Sheet.Base center modalVisible={modalVisible} setModalVisible={setModalVisible}>
    {badge && (
      <>
        <OKA.Image asset={{ uri: getBadgePicture(badge, !badge.isLocked) }} width={SIZE} height={SIZE} />
        <OKA.Text.H2 center>{badge.title}</OKA.Text.H2>
        <OKA.Space.S />
        <OKA.Text.Body1 center>{badge.isLocked ? badge.publicDescription : badge.description}</OKA.Text.Body1>
        <OKA.Space.M />
      </>
    )}
  </OKA.Sheet.Base>
);
