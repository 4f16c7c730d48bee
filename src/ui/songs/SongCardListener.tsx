/*
 * Draws the card of the song being played. The song type decides the layout: for `JUST_JAMMING`
 * the content is centred and the stars stand in for the song tile, unless `noIcon` is set; other
 * types show the tile and start from the left. The name goes through `ScrollingName`, which slides
 * a long one sideways inside the clipped text column.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { DIM_WIDTH } from '@/base/screen';
import { Lottie } from '@/platform/lottie/Lottie';
import { Font } from '@/theme/Font';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { OKA } from '@/ui/OKA';
import { blinkingStars } from './blinkingStars';
import { JUST_JAMMING } from './SONG_TYPE_META';
import { SongCardIcon } from './SongCardIcon';

const SCROLL_DELAY_MS = 5000;
const SCROLL_MS = 10_000;
const STARS_SIZE = Width.ImageXXS + 16;

interface Props {
  name: string;
  composer?: string;
  songType: number;
  imageUrl?: string;
  /** Hides the animated stars of "just jamming". */
  noIcon?: boolean;
  onPress?: () => void;
}

/** What the player of a studio is playing, as shown to listeners. */
export function SongCardListener({ name, composer, songType, imageUrl, noIcon, onPress }: Props) {
  const isJamming = songType === JUST_JAMMING;
  return (
    <LayoutBox
      row
      center={isJamming}
      padding="S"
      borderRadius="M"
      backgroundColor="Galactic"
      onPress={onPress}
      style={[styles.card, !isJamming && styles.start]}
    >
      {!isJamming && <SongCardIcon songType={songType} imageUrl={imageUrl} isDark />}
      {isJamming && !noIcon && <Lottie source={blinkingStars} width={STARS_SIZE} height={STARS_SIZE} />}
      <View style={styles.texts}>
        <ScrollingName name={name} />
        {composer ? (
          <OKA.Text.Desc1 color="Clay" numberOfLines={1} style={styles.composer}>
            {composer}
          </OKA.Text.Desc1>
        ) : null}
      </View>
    </LayoutBox>
  );
}

/** A long name starts scrolling after a while. */
function ScrollingName({ name }: { name: string }) {
  // Counts a character as one font size wide, an estimate rather than a measurement. At a size of
  // 16, 30 characters give 480, which is long on a screen 400 wide because it exceeds 200.
  const length = name.length * Font.Body2.Size;
  const isLong = length > DIM_WIDTH / 2;
  const offset = useSharedValue(0);
  useEffect(() => {
    // Assigning a plain value stops a running animation and puts the text back at its start, so a
    // new short name does not stay shifted.
    offset.value = 0;
    if (!isLong) return;
    const move = withTiming(-length / 3, { duration: SCROLL_MS, easing: Easing.linear });
    // The delay sits inside the repeat, so each round waits 5 seconds before its 10-second slide.
    // A length of 480 moves 160 to the left, then jumps back to 0 for the next round, as the
    // repeat does not reverse.
    offset.value = withRepeat(withDelay(SCROLL_DELAY_MS, move), -1);
  }, [isLong, length, offset]);
  const style = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));
  return (
    <Animated.View style={[isLong && { width: length }, style]}>
      <OKA.Text.Body2 white numberOfLines={1}>
        {name}
      </OKA.Text.Body2>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { gap: Space.M, overflow: 'hidden' },
  start: { justifyContent: 'flex-start', alignItems: 'center' },
  texts: { flexShrink: 1, overflow: 'hidden' },
  composer: { opacity: 0.7 },
});
