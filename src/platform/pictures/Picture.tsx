import { Image } from 'expo-image';
import type { PictureProps } from './PictureProps';

/** A picture from the network, kept on the device. */
export const Picture = ({ address, fit, style }: PictureProps) => (
  <Image source={address} recyclingKey={address} contentFit={fit} style={style} />
);
