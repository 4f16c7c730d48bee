import { DIM_HEIGHT, DIM_WIDTH } from '@/base/screen';
import { IMG_SYSTEM } from '@/theme/pictures';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { ImageBasic } from './ImageBasic';

/** A beam of light over a screen; touches pass through it. */
export function Spotlight({ isRotate }: { isRotate?: boolean }) {
  return (
    <LayoutBox
      padding="None"
      pointerEvents="none"
      style={{
        position: 'absolute',
        left: 0,
        top: isRotate ? -DIM_HEIGHT / 6 : 0,
        transform: isRotate ? [{ rotate: '-45deg' }] : [],
      }}
    >
      <ImageBasic
        stretch
        asset={{ uri: IMG_SYSTEM.Spotlight }}
        width={DIM_WIDTH}
        height={(DIM_HEIGHT * 2) / 3}
      />
    </LayoutBox>
  );
}
