import { Image } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

export interface PictureProps {
  address?: string;
  fit: 'contain' | 'cover' | 'fill';
  style?: StyleProp<ImageStyle>;
}

export const Picture = ({ address, fit, style }: PictureProps) => (
  <Image source={address} recyclingKey={address} contentFit={fit} style={style} />
);
