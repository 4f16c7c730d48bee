import type { IconName } from '@/theme/icons/ICON_SVG';
import { OKA } from '@/ui/OKA';
import { TabBarButton, type TabBarButtonProps } from './TabBarButton';

interface Props extends Omit<TabBarButtonProps, 'children'> {
  asset: IconName;
  assetActive: IconName;
}

export const TabBarItem = ({ asset, assetActive, ...button }: Props) => (
  <TabBarButton {...button}>
    <OKA.Svg icon={button.active ? assetActive : asset} color={button.active ? 'Carbon' : 'Gravity'} />
  </TabBarButton>
);
