/*
 * Lays a video over its poster in one square, and makes the square pressable only when a handler
 * is given.
 */
import { StyleSheet, View } from 'react-native';
import { LoopingVideo, type LoopingVideoProps } from '@/platform/video/LoopingVideo';
import { PlainPressable, type PlainPressableProps } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

interface Props
  extends Pick<LoopingVideoProps, 'uri' | 'isPlaying' | 'isOnce'>,
    Pick<PlainPressableProps, 'aria-label' | 'onPress'> {
  /** Shown until the video plays. */
  poster: string;
  /**
   * Used as the height too.
   */
  width: number;
}

/** A square video. Blending removes its black background. */
export function ResultFilm({ poster, width, onPress, 'aria-label': label, ...film }: Props) {
  // The poster stays mounted below the video and has the same size, so nothing moves when the
  // video appears.
  const pictures = (
    <>
      <OKA.Image asset={{ uri: poster }} width={width} height={width} cover />
      <LoopingVideo {...film} style={[styles.above, { width, height: width }]} />
    </>
  );
  // The blend mode sits on the wrapper, so it applies to poster and video together.
  if (!onPress) return <View style={styles.film}>{pictures}</View>;
  return (
    <PlainPressable aria-label={label} onPress={onPress} style={styles.film}>
      {pictures}
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  film: { mixBlendMode: 'lighten' },
  above: { position: 'absolute', top: 0, left: 0 },
});
