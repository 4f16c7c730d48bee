import { IMG_LEVEL } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';

interface Props {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  onPress: () => void;
}

/** Shown before the first visit to the league. */
export const LeagueIntroSheet = ({ modalVisible, setModalVisible, onPress }: Props) => (
  <OKA.Sheet.Base
    center
    modalVisible={modalVisible}
    setModalVisible={setModalVisible}
    buttonText="Next"
    onPress={onPress}
  >
    <OKA.Image
      asset={{ uri: IMG_LEVEL.LeagueIntro }}
      width={Width.Screen - 2 * Space.L}
      height={2 * Space.XXXL}
    />
    <OKA.Space.L />
    <OKA.Text.H2 center>Introducing leagues</OKA.Text.H2>
    <OKA.Space.S />
    <OKA.Text.Body2 center color="Pebble">
      Join the fun, compete for XP, and rise to the top of your league. Each week, the top players level up to
      a higher tier. Strive for greatness and make your mark!
    </OKA.Text.Body2>
    <OKA.Space.S />
  </OKA.Sheet.Base>
);
