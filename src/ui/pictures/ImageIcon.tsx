import { IMG_ICON } from '@/theme/pictures';
import { Width, type WidthSize } from '@/theme/Width';
import { ImageBasic, type ImageBasicProps } from './ImageBasic';

type Props = ImageBasicProps & {
  /** An id from `IMG`. */
  icon?: number | null;
  size?: WidthSize;
};

export function ImageIcon({ icon, size = 'ImageXXS', ...picture }: Props) {
  if (icon === undefined || icon === null) return null;
  return (
    <ImageBasic
      isIcon
      width={Width[size]}
      height={Width[size]}
      asset={{ uri: IMG_ICON.icon(icon) }}
      {...picture}
    />
  );
}
