import { StyleSheet, View } from 'react-native';
import { LoopingVideo } from '@/platform/video/LoopingVideo';
import type { LoopingVideoProps } from '@/platform/video/LoopingVideoProps';
import { OKA } from '@/ui/OKA';

interface Props extends Pick<LoopingVideoProps, 'uri' | 'isPlaying' | 'isOnce'> {
  /** Shows until the film runs. */
  poster: string;
  width: number;
}

/** A square film whose black takes the colour of what lies behind. */
export const ResultFilm = ({ poster, width, ...film }: Props) => (
  <View style={styles.film}>
    <OKA.Image asset={{ uri: poster }} width={width} height={width} cover />
    <LoopingVideo {...film} style={[styles.above, { width, height: width }]} />
  </View>
);

const styles = StyleSheet.create({
  film: { mixBlendMode: 'lighten' },
  above: { position: 'absolute', top: 0, left: 0 },
});
