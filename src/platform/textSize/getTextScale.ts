import { PixelRatio } from 'react-native';

export const getTextScale = (): number => PixelRatio.getFontScale();
