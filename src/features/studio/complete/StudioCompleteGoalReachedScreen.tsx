/*
 * Celebrates a met weekly goal with a full ring around the user's instrument and a burst that
 * plays once over it. Everything shown comes from the user's own data, so unlike the other result
 * pages it needs no studio id and no loading state.
 */
import { StyleSheet, View } from 'react-native';
import { DIM_WIDTH } from '@/base/screen';
import { useMe } from '@/data/users/MeContext';
import { Lottie } from '@/platform/lottie/Lottie';
import { HEX } from '@/theme/HEX';
import { goldenBurst } from '@/ui/animations/goldenBurst';
import { ImageInstrument } from '@/ui/pictures/ImageInstrument';
import { CircularProgress } from '@/ui/progress/CircularProgress';
import { BackgroundRays } from './BackgroundRays';
import { ResultPage, ResultText } from './ResultPage';
import { useStudioCompleteNavigateNext } from './useStudioCompleteNavigateNext';

const SQUARE = 0.7 * DIM_WIDTH;
/**
 * 0.6 of 0.7, so the ring takes 42% of the screen width and leaves room for the burst around it.
 */
const RING = 0.6 * SQUARE;
const GOLD = ['#E4AE52', '#FFDF86'];

/** Shown when the user has practised on as many days of the week as their goal says. */
export function StudioCompleteGoalReachedScreen() {
  // The ring has one segment per goal day, so a goal of 4 gives four. A goal of 0 still gives one
  // segment. Without any instrument, the picture falls back to "music".
  const { goalCount, studioMedia } = useMe().me;
  const goOn = useStudioCompleteNavigateNext();
  return (
    <ResultPage backdrop={<BackgroundRays />} onContinue={goOn}>
      <View style={styles.square}>
        <CircularProgress
          percentComplete={1}
          size={RING}
          strokeWidth={6}
          colors={GOLD}
          trackColor={HEX.gray}
          segments={{ count: Math.max(goalCount, 1), color: HEX.carbon900 }}
        >
          <ImageInstrument tag={studioMedia[0] ?? 'music'} width={RING} />
        </CircularProgress>
        <Lottie loop={false} source={goldenBurst} width={SQUARE} height={SQUARE} style={styles.burst} />
      </View>
      <ResultText title="Goal reached!" body="Weekly goal met, way to go!" />
    </ResultPage>
  );
}

/**
 * The burst covers the whole square, so it must let touches through.
 */
const styles = StyleSheet.create({
  square: { alignItems: 'center', justifyContent: 'center', width: SQUARE, height: SQUARE },
  burst: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
});
