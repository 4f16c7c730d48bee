/*
 * Two seats as ready markup, standing on y 0; each cushion comes last to cover the leg tops.
 */
import { gradient } from '../svg/paints';
import { box, line } from '../svg/shapes';

export const STOOL =
  line('M-34-4L-22-146M34-4L22-146M-29-56H29', '#6b4a7c', 8) +
  box([-46, -164], 92, 24, gradient('#b68ecb', '#7d5b9a'), 12);

export const BENCH =
  line('M-38-4V-140M44-4V-140', '#4b3d74', 9) + box([-56, -160], 112, 22, gradient('#b68ecb', '#7d5b9a'), 10);
