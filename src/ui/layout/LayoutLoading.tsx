import { StyleSheet, View } from 'react-native';
import { DIM_HEIGHT, DIM_WIDTH } from '@/base/screen';
import { Lottie } from '@/platform/lottie/Lottie';
import { Space } from '@/theme/Space';
import { starCluster } from '@/ui/animations/starCluster';
import { LayoutFlex } from './LayoutFlex';

/** The loading animation. It is positioned absolutely, so its parent needs a height. */
export function LayoutLoading({ height = DIM_HEIGHT / 10 }: { height?: number; isDark?: boolean }) {
  return (
    <LayoutFlex full center align>
      <View accessible role="progressbar" aria-label="Loading" style={styles.mark}>
        <Lottie source={starCluster} width={DIM_WIDTH - 2 * Space.M} height={height} />
      </View>
    </LayoutFlex>
  );
}

const styles = StyleSheet.create({ mark: { position: 'absolute', top: 0, left: 0 } });
