import { IMG_ICON } from '@/theme/IMG_ICON';
import { Width, type WidthSize } from '@/theme/Width';
import { ImageBasic, type ImageBasicProps } from './ImageBasic';

type Props = ImageBasicProps & {
  /** A number of `IMG`. */
  icon?: number | null;
  size?: WidthSize;
};

/** A small picture used as an icon. */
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
