import { ImageBasic } from './ImageBasic';
import { LayoutBox } from './LayoutBox';
import { OKASpacer } from './OKASpacer';
import { OKAText } from './OKAText';
import { IMG_SHARE } from './theme/IMG_SHARE';
import { Width } from './theme/Width';
import type { PressHandler } from './usePressGuard';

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
