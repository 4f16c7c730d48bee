import { gradient } from '../svg/paints';
import { box, ellipse, line, shape } from '../svg/shapes';

export const STOOL =
  line('M-34-4L-22-146M34-4L22-146M-29-56H29', '#6b4a7c', 8) +
  box([-46, -164], 92, 24, gradient('#b68ecb', '#7d5b9a'), 12);

export const BENCH =
  line('M-38-4V-140M44-4V-140', '#4b3d74', 9) + box([-56, -160], 112, 22, gradient('#b68ecb', '#7d5b9a'), 10);

export const shadow = (x: number, width: number) => ellipse([x, 2], width, 13, '#1a0d33', 'opacity=".28"');

export const MUSIC_STAND =
  line('M0-2V-190M0-20L-26-2M0-20L26-2', '#4b3d74', 5) +
  shape('M-46-252H46L40-188H-40Z', '#5a4a86') +
  shape('M-36-246H-2V-194H-33ZM2-246H36L33-194H2Z', '#fffaf0');
