import { useKeyboardHandler, useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import { useDerivedValue, useSharedValue } from 'react-native-reanimated';
import type { KeyboardMotion } from './KeyboardMotion';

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
