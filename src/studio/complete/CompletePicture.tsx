import { StyleSheet, View } from 'react-native';
import { DIM_WIDTH } from '@/app/base/screen';
import { LoopingVideo } from '@/platform/video/LoopingVideo';
import { OKA } from '@/ui/OKA';
import { Colors } from '@/ui/theme/Colors';
import { IMG_STUDIO } from '@/ui/theme/IMG_STUDIO';
import { Space } from '@/ui/theme/Space';
import { VID_ONBOARD } from '@/ui/theme/VID_ONBOARD';
import { VID_STUDIO } from '@/ui/theme/VID_STUDIO';
import { Width } from '@/ui/theme/Width';

const teleport = { uri: VID_STUDIO.StudioTeleport, poster: IMG_STUDIO.Teleport, width: Width.ImageXL };
const confetti = {
  uri: VID_ONBOARD.ConfettisDark,
  poster: VID_ONBOARD.ConfettisDarkPlaceholder,
  width: DIM_WIDTH - 3 * Space.L,
};

/** Confetti, or the way to the next studio; a still picture until the film runs. */
export function CompletePicture({ isTeleport }: { isTeleport: boolean }) {
  const { uri, poster, width } = isTeleport ? teleport : confetti;
  return (
    <View style={!isTeleport && styles.page}>
      <View style={styles.picture}>
        <OKA.Image asset={{ uri: poster }} width={width} height={width} cover />
        <LoopingVideo uri={uri} style={[styles.film, { width, height: width }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // the film's black takes the colour of the page, or it would show as a square
  page: { backgroundColor: Colors.DeepSpace },
  picture: { mixBlendMode: 'lighten' },
  film: { position: 'absolute', top: 0, left: 0 },
});
