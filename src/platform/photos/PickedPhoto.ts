/** In pixels. With a height, the photo is cropped to this shape; otherwise, it keeps its own. */
export interface PhotoShape {
  width: number;
  height?: number;
}

export type PickedPhoto =
  { outcome: 'picked'; uri: string } | { outcome: 'cancelled' | 'refused' | 'failed' };

export const PHOTO_QUALITY = 0.5;

/** The largest part of the photo with this shape, around its centre. */
export function getCrop(photo: { width: number; height: number }, { width, height }: PhotoShape) {
  const scale = height ? Math.min(photo.width / width, photo.height / height) : photo.width / width;
  const cropWidth = Math.round(width * scale);
  const cropHeight = height ? Math.round(height * scale) : photo.height;
  return {
    originX: Math.round((photo.width - cropWidth) / 2),
    originY: Math.round((photo.height - cropHeight) / 2),
    width: cropWidth,
    height: cropHeight,
  };
}
