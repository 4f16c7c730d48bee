import { DIM_HEIGHT, DIM_WIDTH } from '@/base/screen';
import { Colors } from '@/theme/Colors';
import { LinearGradient } from './LinearGradient';

const whiteToPaper = [
  { color: Colors.White, offset: 0 },
  { color: Colors.Paper, offset: 1 },
];

/** Fades a white page into the paper colour. */
export function PaperScrollGradient({ top = 0, height = DIM_HEIGHT / 4 }: { top?: number; height?: number }) {
  return (
    <LinearGradient
      colors={whiteToPaper}
      width={DIM_WIDTH}
      height={height}
      style={{ position: 'absolute', top, left: 0, zIndex: 0 }}
    />
  );
}
