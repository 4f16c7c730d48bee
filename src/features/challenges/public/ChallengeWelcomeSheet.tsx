import { ScrollView } from 'react-native';
import type { ChallengeRecord } from '@/data/challenges/contract/ChallengeRecord';
import { IMG_CHALLENGE } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { ListItemActionIcon } from '@/ui/lists/ListItemActionIcon';
import { OKA } from '@/ui/OKA';

interface Props {
  challenge: ChallengeRecord;
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  onPress: () => void;
}

const FIRST_STEPS = [
  {
    icon: 'LightningOutline',
    title: 'Earn XP in studios',
    body: 'Contribute to the challenge by practicing in public studios or joining other studios to listen in. ',
  },
  {
    icon: 'Medal',
    title: 'Win prizes',
    body: 'All participants receive the Challenge badge, and those who reach the top 10 of their instrument leaderboard will win the special gold edition.',
  },
  {
    icon: 'Handshake',
    title: 'Respect the game',
    body: 'Play fair and be respectful to your fellow competitors. ',
  },
] as const;

export const ChallengeWelcomeSheet = ({ challenge, modalVisible, setModalVisible, onPress }: Props) => (
  <OKA.Sheet.Base
    isDisableSwipe
    modalVisible={modalVisible}
    setModalVisible={setModalVisible}
    buttonText="Got it"
    onPress={onPress}
  >
    <ScrollView style={{ flexShrink: 1, width: '100%' }} contentContainerStyle={{ gap: Space.S }}>
      <OKA.Image asset={{ uri: IMG_CHALLENGE.ChallengeFlags }} width="100%" height={2 * Space.XXXL} />
      <OKA.Text.H2 center>You're in!</OKA.Text.H2>
      <OKA.Text.Body1 center color="Pebble">
        {`Welcome to the ${challenge.name}.`}
      </OKA.Text.Body1>
      {FIRST_STEPS.map((step) => (
        <ListItemActionIcon key={step.title} paddingH="XXXS" {...step} />
      ))}
    </ScrollView>
  </OKA.Sheet.Base>
);
