import { GradientIcon, type GradientIconProps } from './GradientIcon';

const PATH =
  'M11.9 1.7c.5.2.75.72.6 1.22L11.1 7.6h4.3c.86 0 1.33 1 .78 1.66l-7.6 9.1c-.7.83-2.03.13-1.75-.92l1.5-5.6H4.4c-.83 0-1.3-.94-.81-1.6l7.15-8.2c.28-.37.74-.5 1.16-.34Z';

export const Lightning = (props: GradientIconProps) => <GradientIcon {...props} path={PATH} side={20} />;
