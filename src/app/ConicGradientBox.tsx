import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { Defs, RadialGradient, Rect, Stop, Svg } from 'react-native-svg';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';

const PICTURE = 200;
const DIAMETER = Space.XXXXXL - 12;

/** The pearly background of the create button. */
export function ConicGradientBox() {
  const id = useId();
  return (
    <View style={styles.box}>
      <View style={styles.circle}>
        <Svg
          aria-hidden
          width={PICTURE}
          height={PICTURE}
          viewBox={`0 0 ${PICTURE} ${PICTURE}`}
          style={styles.picture}
        >
          <Defs>
            <RadialGradient id={id} gradientUnits="userSpaceOnUse" cx="100" cy="75" fx="100" fy="75" r="100">
              <Stop offset="0" stopColor="#FCFAFA" />
              <Stop offset="0.15" stopColor="#FCFAFA" />
              <Stop offset="1" stopColor="#D9ECFF" />
            </RadialGradient>
          </Defs>
          <Rect width={PICTURE} height={PICTURE} fill={`url(#${id})`} opacity={0.7} />
        </Svg>
        <View style={styles.glow} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    top: 0,
    left: 0,
    zIndex: -1,
    borderRadius: Radius.Default,
    boxShadow: '0 1px 2px rgba(0,0,0,0.05)',
  },
  circle: {
    marginTop: 6,
    marginLeft: 6,
    width: DIAMETER,
    height: DIAMETER,
    borderRadius: Radius.Round,
    overflow: 'hidden',
  },
  picture: { flexShrink: 0 },
  glow: {
    ...StyleSheet.absoluteFill,
    borderRadius: Radius.Round,
    boxShadow: 'inset 0 0 25px #E9E7E7',
  },
});
