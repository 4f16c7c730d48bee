import { useKeyboardHandler, useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import { type SharedValue, useDerivedValue, useSharedValue } from 'react-native-reanimated';

/** Heights of the on-screen keyboard above the bottom of the window. */
export interface KeyboardMotion {
  /** Animated frame by frame. */
  height: Readonly<SharedValue<number>>;
  /** The final height once the keyboard is open; 0 as soon as it starts to close. */
  restHeight: Readonly<SharedValue<number>>;
}

export function useKeyboardMotion(): KeyboardMotion {
  const { height: shift } = useReanimatedKeyboardAnimation();
  const height = useDerivedValue(() => -shift.value);
  const restHeight = useSharedValue(0);
  useKeyboardHandler(
    {
      onStart: (event) => {
        'worklet';
        if (event.height === 0) restHeight.value = 0;
      },
      onEnd: (event) => {
        'worklet';
        restHeight.value = event.height;
      },
    },
    [restHeight],
  );
  return { height, restHeight };
}
