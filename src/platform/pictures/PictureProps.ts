import type { ImageStyle, StyleProp } from 'react-native';

export interface PictureProps {
  address?: string;
  fit: 'contain' | 'cover' | 'fill';
  style?: StyleProp<ImageStyle>;
}
