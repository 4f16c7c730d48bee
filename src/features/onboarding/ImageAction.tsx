import type { IconName } from '@/theme/icons/ICON_SVG';
import { OKA } from '@/ui/OKA';

export const ImageAction = ({ icon }: { icon: IconName }) => (
  <OKA.Box center padding="XL" borderRadius="Round" backgroundColor="Paper">
    <OKA.Svg icon={icon} padding="LL" style={{ transform: [{ scale: 2 }] }} />
  </OKA.Box>
);
