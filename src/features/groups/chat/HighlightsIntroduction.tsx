import { IMG_SYSTEM } from '@/theme/IMG_SYSTEM';
import { OKA } from '@/ui/OKA';
import { HighlightItem } from './HighlightItem';

const SAMPLE = {
  name: 'Mara Quillon',
  avatarUrl: IMG_SYSTEM.SampleUser,
  body: 'Hey everyone, just letting you know that today is the last day to sign up for the raffle!',
};

interface Props {
  isOpen: boolean;
  /** `isUnderstood` is true after "Got it". */
  onClose: (isUnderstood: boolean) => void;
}

export const HighlightsIntroduction = ({ isOpen, onClose }: Props) => (
  <OKA.Sheet.Info
    modalVisible={isOpen}
    setModalVisible={() => onClose(false)}
    SheetHeaderComponent={
      <>
        <HighlightItem message={SAMPLE} />
        <OKA.Space.M />
      </>
    }
    title="Introducing Highlights"
    body="Highlights are great for important updates. When writing a message, tap the highlight button to give your message special prominence in chat. "
    numberOfLines={6}
    onPress={() => onClose(true)}
  />
);
