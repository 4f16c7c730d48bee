import type { NavigationContainerRefWithCurrent } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import { DIM_WIDTH } from '@/base/screen';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { LinearProgress } from '@/ui/progress/LinearProgress';
import { getOnboardProgress } from './getOnboardProgress';

interface Props {
  /** The focused route, even if it is in a nested stack. */
  routeName: string | undefined;
  navContainerRef: NavigationContainerRefWithCurrent<RootParams>;
  startingProgressIndex?: number;
}

export function OnboardNav({ routeName, navContainerRef, startingProgressIndex = 0 }: Props) {
  const insets = useSafeAreaInsets();
  const position = (navContainerRef.isReady() && navContainerRef.getRootState()?.index) || 0;
  const progress = getOnboardProgress(routeName, startingProgressIndex + position);
  if (progress === undefined) return null;
  const canGoBack = routeName !== 'OnboardCreated';
  return (
    <View style={[styles.bar, { paddingTop: insets.top }]}>
      <OKA.Blur />
      <View style={styles.row}>
        <View style={styles.side}>
          {canGoBack && <OKA.Svg icon="ArrowLeft" aria-label="Back" onPress={goBack} style={styles.arrow} />}
        </View>
        <LinearProgress width={DIM_WIDTH / 2} percentComplete={progress} />
        <View style={styles.side} />
      </View>
    </View>
  );
}

/** Height of the bar with the progress line, without the status bar above it. */
export const ONBOARD_NAV_HEIGHT = 48;

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, zIndex: 1, width: DIM_WIDTH, backgroundColor: Colors.White },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: Space.M,
    height: ONBOARD_NAV_HEIGHT,
  },
  /** Sides of equal width keep the progress line centred. */
  side: { width: 48 },
  arrow: { alignSelf: 'flex-start', marginLeft: -Space.XXS },
});
