import Animated from 'react-native-reanimated';

import { TextBasic } from './TextBasic';

/** `TextBasic` whose properties animated values can drive. */
export const AnimatedText = Animated.createAnimatedComponent(TextBasic);
