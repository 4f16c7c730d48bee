import { Image } from 'expo-image';
import type { PictureProps } from './PictureProps';

export const Picture = ({ address, fit, style }: PictureProps) => (
  <Image source={address} recyclingKey={address} contentFit={fit} style={style} />
);
