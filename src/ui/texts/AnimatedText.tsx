import Animated from 'react-native-reanimated';

import { TextBasic } from './TextBasic';

/** `TextBasic` with props that animated values can drive. */
export const AnimatedText = Animated.createAnimatedComponent(TextBasic);
