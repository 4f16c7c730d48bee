/*
 * Shows the first welcome page: a looping video, glows above it, and the logo, headline and two
 * buttons in front. The layers are siblings, so their order in the JSX decides what covers what.
 * It keeps no state of its own and reports both button presses to the parent.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { DIM_WIDTH, shareOfHeight } from '@/base/screen';
import { LoopingVideo } from '@/platform/video/LoopingVideo';
import { assetFolders } from '@/theme/assetFolders';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { Logo } from '@/ui/pictures/Logo';
import { type Glow, Glows } from './Glows';

const HERO = `${assetFolders.videos}virel_hero_avatars.mp4`;

/** With a larger system font, this headline would wrap in the middle of its words. */
const LARGEST_CLAIM = 1.1;

/**
 * Both callbacks only signal the press; tracking and navigation are up to the parent.
 */
interface Props {
  onClickGetStarted: () => void;
  onClickSignIn: () => void;
}

/**
 * The video plays only while the screen has focus, so it doesn't keep running beneath a screen
 * opened on top.
 */
export const WelcomeLanding = ({ onClickGetStarted, onClickSignIn }: Props) => (
  <>
    <LoopingVideo uri={HERO} isPlaying={useScreenFocus()} style={styles.hero} />
    <WelcomeBackdrop />
    <SafeAreaView style={styles.page}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View style={styles.group}>
          <OKA.Space.XXL />
          <Logo height={30} />
          <OKA.Space.LL />
          <OKA.Text.H1 center color="White" maxFontSizeMultiplier={LARGEST_CLAIM} style={styles.claim}>
            Practice
          </OKA.Text.H1>
          <OKA.Text.H1
            center
            color="White"
            maxFontSizeMultiplier={LARGEST_CLAIM}
            style={[styles.claim, styles.secondLine]}
          >
            together
          </OKA.Text.H1>
          <OKA.Space.XL />
        </View>
        <View style={styles.group}>
          <OKA.Button.Primary isDark onPress={onClickGetStarted}>
            Get started
          </OKA.Button.Primary>
          <OKA.Space.M />
          <OKA.Button.Secondary isDark onPress={onClickSignIn}>
            I already have an account
          </OKA.Button.Secondary>
          <OKA.Space.S />
        </View>
      </ScrollView>
    </SafeAreaView>
  </>
);

const GLOWS: readonly Glow[] = [
  { color: '#7a5cf0', x: 0.5, y: -0.05, radius: 0.75, opacity: 0.9 },
  { color: '#f58a3c', x: 0.05, y: 0.05, radius: 0.55, opacity: 0.8 },
  { color: '#3b9df8', x: 1, y: 0.1, radius: 0.6, opacity: 0.8 },
  { color: '#ffb98a', x: 0.3, y: -0.1, radius: 0.4, opacity: 0.7 },
  { color: '#65c4e4', x: 0.8, y: -0.15, radius: 0.4, opacity: 0.6 },
];

/**
 * Used above its declaration, which works because WelcomeLanding doesn't read it until it renders,
 * when the whole module has been evaluated. The same holds for the styles.
 */
const WelcomeBackdrop = () => <Glows glows={GLOWS} />;

/**
 * The hero is a square as wide as the screen, placed outside the layout flow so that the content
 * can lie over it. In a tall window the content grows to full height, and space-between pushes the
 * headline group up and the buttons down. The 56-point headline grows to at most 61.6 points under
 * the 1.1 limit. The second line must come after claim in the style array, because its line height
 * of 70 replaces the 56.
 */
const styles = StyleSheet.create({
  hero: { position: 'absolute', top: shareOfHeight(0.3), left: 0, width: DIM_WIDTH, height: DIM_WIDTH },
  page: { flex: 1 },
  /** In a low window, it scrolls. */
  content: { flexGrow: 1, justifyContent: 'space-between', paddingHorizontal: Space.L },
  group: { alignItems: 'center' },
  claim: { fontSize: 56, lineHeight: 56 },
  secondLine: { lineHeight: 70, marginTop: -6 },
});
