import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentProps, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { DIM_HEIGHT } from '@/base/screen';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { getStudioActiveXpBoosts } from '@/features/studio/engine/public/studioBoosts';
import { getBoostVideo } from '@/features/studio/player/boosts/getBoostVideo';
import { useRemoteAsset } from '@/platform/assets/useRemoteAsset';
import { LoopingVideo } from '@/platform/video/LoopingVideo';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';

const FADE_MS = 500;
const BOUQUET_HEIGHT = DIM_HEIGHT * 0.7;
const INTO_BLACK = ['rgba(0,0,0,0)', Colors.Black] as const;

/** Video for the active boosts. Black without any, and during a break. */
export function StudioVideoBackground({
  studio,
}: {
  studio: Pick<StudioRecord, 'activeXpBoosts' | 'timeBreaked'>;
}) {
  const wanted = studio.timeBreaked ? undefined : getBoostVideo(getStudioActiveXpBoosts(studio));
  const [shown, setShown] = useState(wanted);
  const opacity = useSharedValue(0);
  const isRight = wanted !== undefined && wanted.uri === shown?.uri;

  useEffect(() => {
    opacity.value = withTiming(isRight ? 1 : 0, { duration: FADE_MS });
  }, [opacity, isRight]);

  // The previous video fades out first.
  const uri = wanted?.uri;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each refetch creates a new object for the same video
  useEffect(() => {
    const timer = setTimeout(() => setShown(wanted), FADE_MS);
    return () => clearTimeout(timer);
  }, [uri]);

  const style = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return (
    <Animated.View style={[styles.layer, style]} pointerEvents="none">
      {shown && (
        <Film
          key={shown.uri}
          uri={shown.uri}
          isPlaying={isRight}
          style={{ width: '100%', height: shown.isBouquet ? BOUQUET_HEIGHT : '100%' }}
        />
      )}
      {shown?.isBouquet && <LinearGradient colors={INTO_BLACK} style={styles.foot} />}
    </Animated.View>
  );
}

/** Plays the preloaded file if there is one. */
function Film({ uri, ...film }: ComponentProps<typeof LoopingVideo>) {
  const { asset } = useRemoteAsset(uri);
  return asset && <LoopingVideo uri={asset.localUri ?? asset.uri} {...film} />;
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: Colors.Black },
  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: BOUQUET_HEIGHT - Space.XXXXXL,
    height: Space.XXXXXL,
  },
});
