import { PixelRatio } from 'react-native';

/** How much larger than designed the user has texts drawn. */
export const getTextScale = (): number => PixelRatio.getFontScale();
