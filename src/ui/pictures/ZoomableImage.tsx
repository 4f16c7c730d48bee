import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Radius } from '@/theme/Radius';
import { ImageBasic } from './ImageBasic';

type Props = { uri: string; width: number; height: number };

const LARGEST = 5;
const DOUBLE_TAP = 2;

/** A picture that two fingers or a double tap enlarge within its frame. */
export function ZoomableImage({ uri, width, height }: Props) {
  const scale = useSharedValue(1);
  const shift = useSharedValue({ x: 0, y: 0 });
  /** The point of the picture under the fingers when the gesture began, and the zoom at that moment. */
  const held = useSharedValue({ x: 0, y: 0, scale: 1 });
  const finger = useSharedValue({ x: 0, y: 0 });

  const hold = (x: number, y: number) => {
    'worklet';
    finger.value = { x: x - width / 2, y: y - height / 2 };
    held.value = {
      x: (finger.value.x - shift.value.x) / scale.value,
      y: (finger.value.y - shift.value.y) / scale.value,
      scale: scale.value,
    };
  };
  const getShift = (zoom: number) => {
    'worklet';
    return {
      x: getZoomShift(finger.value.x, held.value.x, zoom, width),
      y: getZoomShift(finger.value.y, held.value.y, zoom, height),
    };
  };
  const animateTo = (zoom: number) => {
    'worklet';
    scale.value = withTiming(zoom);
    shift.value = withTiming(getShift(zoom));
  };

  const pinch = Gesture.Pinch()
    .onStart((event) => hold(event.focalX, event.focalY))
    .onUpdate((event) => {
      finger.value = { x: event.focalX - width / 2, y: event.focalY - height / 2 };
      scale.value = Math.max(1, held.value.scale * event.scale);
      shift.value = getShift(scale.value);
    })
    .onEnd(() => {
      if (scale.value > LARGEST) animateTo(LARGEST);
    });
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd((event) => {
      hold(event.x, event.y);
      animateTo(scale.value > 1 ? 1 : DOUBLE_TAP);
    });

  const zoomed = useAnimatedStyle(() => ({
    transform: [{ translateX: shift.value.x }, { translateY: shift.value.y }, { scale: scale.value }],
  }));

  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, doubleTap)}>
      <View style={{ width, height, overflow: 'hidden', borderRadius: Radius.M }}>
        <Animated.View style={zoomed}>
          <ImageBasic
            role="img"
            aria-label="Picture"
            asset={{ uri }}
            width={width}
            height={height}
            borderRadius={Radius.M}
          />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

/**
 * How far to shift a zoomed picture along one axis so that the point under the finger stays there, as long as the
 * picture still fills its frame. Both positions are measured from the centre: `finger` in the frame, `point` in the
 * picture at its original size.
 */
function getZoomShift(finger: number, point: number, scale: number, frame: number): number {
  'worklet';
  const limit = (frame * (scale - 1)) / 2;
  return Math.min(Math.max(finger - scale * point, -limit), limit);
}
