import { IMG_SHARE } from '@/theme/pictures';
import { Width } from '@/theme/Width';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';
import { ImageBasic } from '@/ui/pictures/ImageBasic';

export const SOCIAL_TYPES = ['Text', 'WhatsApp', 'Instagram', 'Twitter', 'Facebook'] as const;

interface SocialIconProps {
  socialType: (typeof SOCIAL_TYPES)[number];
  onPress: PressHandler;
}

export const SocialIcon = ({ socialType, onPress }: SocialIconProps) => (
  <LayoutBox padding="None" center onPress={onPress}>
    <ImageBasic
      asset={{ uri: IMG_SHARE.socialIcon(socialType) }}
      width={Width.ImageS}
      height={Width.ImageS}
    />
    <OKASpacer.XS />
    <OKAText.Desc2 color="Gravity" center>
      {socialType}
    </OKAText.Desc2>
  </LayoutBox>
);
