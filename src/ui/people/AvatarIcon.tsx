import { View, type ViewStyle } from 'react-native';
import { Colors } from '@/theme/Colors';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { LayoutView } from '@/ui/layout/LayoutView';
import { ImageBasic } from '@/ui/pictures/ImageBasic';
import { ImageSvg } from '@/ui/pictures/ImageSvg';

export type AvatarIconProps = {
  uri?: string | null;
  width?: number;
  height?: number;
  square?: boolean;
  /** Slightly wider than high. */
  rect?: boolean;
  cover?: boolean;
  onPress?: PressHandler;
  icon?: IconName;
  /** Shows `icon` as a badge in the corner. */
  showIcon?: boolean;
  'aria-label'?: string;
};

const badgeStyle: ViewStyle = {
  position: 'absolute',
  bottom: -7,
  right: -7,
  borderWidth: 3,
  borderColor: Colors.White,
  borderRadius: Radius.Round,
};

/** The picture of a group or the like, with a badge. */
export function AvatarIcon({
  uri,
  width,
  height = width ?? Width.ImageL,
  square,
  rect,
  cover = true,
  onPress,
  icon,
  showIcon,
  'aria-label': label = 'Picture',
}: AvatarIconProps) {
  return (
    <View>
      {uri ? (
        <LayoutView shrink style={{ overflow: 'hidden', borderRadius: square ? Radius.M : Radius.Round }}>
          <ImageBasic
            aria-label={onPress && label}
            asset={{ uri }}
            width={width ?? (rect ? Width.ImageL + Space.XS : Width.ImageL)}
            height={height}
            cover={cover}
            onPress={onPress}
          />
        </LayoutView>
      ) : (
        <LayoutBox
          center
          padding="XXS"
          backgroundColor="Paper"
          borderColor="Paper"
          borderRadius={square ? 'M' : 'Round'}
          style={{ width: width ?? Width.ImageL, height, borderStyle: 'dotted' }}
        >
          <ImageSvg icon="Planet" color="Gravity" />
        </LayoutBox>
      )}
      {showIcon && icon && (
        <View style={badgeStyle}>
          <ImageSvg xs circle icon={icon} backgroundColor="Paper" />
        </View>
      )}
    </View>
  );
}
