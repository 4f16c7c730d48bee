import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { LayoutFlex } from '@/ui/layout/LayoutFlex';
import { LayoutSpacer } from '@/ui/layout/LayoutSpacer';
import { LayoutView } from '@/ui/layout/LayoutView';
import { OKAText } from '@/ui/OKAText';
import { ImageAvatar } from '@/ui/pictures/ImageAvatar';

type Props = {
  /** Picture addresses; only the first three are shown. */
  avatars?: readonly (string | null | undefined)[];
  label?: string;
  isWhite?: boolean;
  isDark?: boolean;
  onPress?: PressHandler;
  center?: boolean;
};

/** Up to three overlapping pictures with a label. */
export function AvatarGroup({ avatars, label, isWhite, isDark, onPress, center }: Props) {
  if (!avatars) return null;
  const shown = avatars.slice(0, 3);
  const ring = {
    borderWidth: 2,
    borderRadius: Radius.Round,
    borderColor: Colors[isWhite ? 'Paper' : isDark ? 'DeepSpace' : 'Cosmic'],
    marginLeft: -(Space.M + Space.XXXS),
  };
  const shift = center && shown.length > 0 ? shown.length * Space.XXXS - 1 + Space.XS : 0;
  return (
    <LayoutBox
      padding="None"
      onPress={onPress}
      aria-label={onPress && (label ?? 'People')}
      pointerEvents="none"
      style={{ left: shift }}
    >
      <LayoutFlex row align start>
        {shown.map((uri, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two people may share a picture
          <LayoutView key={index} marginRight="XXS" style={ring}>
            <ImageAvatar xs uri={uri} width={Width.ImageXXXS} isDark={isDark} />
          </LayoutView>
        ))}
        {Boolean(label) && (
          <>
            <LayoutSpacer row size="XXS" />
            <OKAText.Desc1 shrink color={isDark ? 'Gravity' : 'Pebble'}>
              {label}
            </OKAText.Desc1>
          </>
        )}
      </LayoutFlex>
    </LayoutBox>
  );
}
