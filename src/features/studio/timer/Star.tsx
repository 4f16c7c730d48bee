import { GradientIcon, type GradientIconProps } from './GradientIcon';

const PATH =
  'M8 1.2c.3 0 .55.17.68.44l1.74 3.6 3.93.54c.64.09.9.88.43 1.33L11.9 9.86l.7 3.92c.11.64-.56 1.12-1.13.82L8 12.72l-3.47 1.88c-.57.3-1.24-.18-1.13-.82l.7-3.92L1.22 7.11c-.47-.45-.21-1.24.43-1.33l3.93-.54 1.74-3.6A.75.75 0 0 1 8 1.2Z';

export const Star = (props: GradientIconProps) => <GradientIcon {...props} path={PATH} side={16} />;
