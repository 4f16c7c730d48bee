import { DIM_HEIGHT, DIM_WIDTH } from '@/app/base/screen';

import { ImageBasic } from './ImageBasic';
import { LayoutBox } from './LayoutBox';
import { IMG_SYSTEM } from './theme/IMG_SYSTEM';

/** A beam of light over a screen; touches go through it. */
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
