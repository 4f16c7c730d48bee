import { StyleSheet, View } from 'react-native';
import { DIM_WIDTH } from '@/base/screen';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { IMG_ONBOARD, IMG_STUDIO } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { ListItemActionIcon } from '@/ui/lists/ListItemActionIcon';
import { OKA } from '@/ui/OKA';

const PROMISES: readonly { icon: IconName; title: string; body: string }[] = [
  {
    icon: 'MusicNote',
    title: 'Share your music',
    body: 'Practice and share it with others! Anyone can jump in and listen.',
  },
  {
    icon: 'Envelope',
    title: 'Invite your friends',
    body: 'Send out invitations to your friends and followers to hear you play. ',
  },
  {
    icon: 'People',
    title: 'Discover community',
    body: "Engage with your audience and make new friends. That's the magic of Virel!",
  },
];

const picture = { width: DIM_WIDTH - 2 * Space.L, height: 100 };

interface Props {
  isOpen: boolean;
  onClose: () => void;
  onSubmit: () => unknown;
}

/** Explains public studios before the user's first one opens. */
export const CreatePublicIntroSheet = ({ isOpen, onClose, onSubmit }: Props) => (
  <OKA.Sheet.Info
    isDark
    modalVisible={isOpen}
    setModalVisible={onClose}
    buttonText="Let's go!"
    onPress={() => {
      onClose();
      return onSubmit();
    }}
  >
    <View>
      <View style={styles.wave}>
        <OKA.Image asset={{ uri: IMG_STUDIO.AudioWave }} {...picture} />
      </View>
      <OKA.Image asset={{ uri: IMG_ONBOARD.Megaphone }} {...picture} />
    </View>
    <OKA.Space.M />
    <OKA.TitleBody.H2
      isDark
      center
      title="Let’s get ready to go live!"
      body="You’re about to open your first public studio on Virel."
    />
    <View style={styles.promises}>
      {PROMISES.map((promise) => (
        <ListItemActionIcon key={promise.title} isDark circle paddingH="XS" {...promise} />
      ))}
    </View>
    <OKA.Space.M />
  </OKA.Sheet.Info>
);

const styles = StyleSheet.create({
  wave: { position: 'absolute', opacity: 0.25 },
  promises: { gap: Space.S, paddingTop: Space.M },
});
