import { AccessibilityInfo } from 'react-native';

/** Makes the screen reader say what has just happened. */
export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
