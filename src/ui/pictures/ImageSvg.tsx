import { memo } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { type ColorName, Colors } from '@/theme/Colors';
import { getIconSquare } from '@/theme/icons/getIconSquare';
import { ICON_SVG, type IconName } from '@/theme/icons/ICON_SVG';
import { getIconLabel } from '@/theme/icons/iconLabels';
import { Radius } from '@/theme/Radius';
import { Space, type SpaceSize } from '@/theme/Space';
import { PlainPressable, type PlainPressableProps } from '@/ui/controls/PlainPressable';
import { SvgComponent } from './SvgComponent';

type Look = {
  color?: ColorName;
  /** 12, 20 or 24 points instead of 32. */
  xxs?: boolean;
  xs?: boolean;
  small?: boolean;
  /** Adds a round background. */
  circle?: boolean;
  backgroundColor?: ColorName;
  isDark?: boolean;
  isLarge?: boolean;
  /** Adds the padding of a round icon without its background. */
  isMed?: boolean;
  /** Ignored for a pressable icon. */
  padding?: SpaceSize;
};

type ImageSvgProps = Omit<ViewProps, 'style'> &
  Pick<PlainPressableProps, 'disabled' | 'onLongPress' | 'onPress'> &
  Look & { icon: IconName; style?: StyleProp<ViewStyle> };

/** An icon from `ICON_SVG`; `onPress` or `onLongPress` makes it a control. */
export const ImageSvg = memo(function ImageSvg({
  icon,
  color,
  xxs,
  xs,
  small,
  circle,
  backgroundColor,
  isDark,
  isLarge,
  isMed,
  padding,
  onPress,
  onLongPress,
  disabled,
  style,
  ...rest
}: ImageSvgProps) {
  const { paths, isStroke } = ICON_SVG[icon];
  const isPressable = Boolean(onPress || onLongPress);
  const width = xxs ? 12 : xs ? 20 : small ? 24 : 32;
  const tint = Colors[color ?? 'Carbon'];
  const inset = getInset({ padding, isLarge, isMed, circle, xs }, isPressable);
  const containerStyle: ViewStyle = {
    borderRadius: circle ? Radius.Round : 0,
    padding: inset,
    backgroundColor: circle ? getBackdrop(backgroundColor, isDark) : Colors.Transparent,
  };
  const drawing = (
    <SvgComponent
      paths={paths}
      width={width}
      square={getIconSquare(icon)}
      fillColor={isStroke ? Colors.Transparent : tint}
      strokeColor={isStroke ? tint : Colors.Transparent}
      small={small}
      xs={xs}
    />
  );

  if (!isPressable) {
    return (
      // Phones drop a plain view, and its name with it.
      <View {...rest} collapsable={!rest['aria-label']} style={[containerStyle, style]}>
        {drawing}
      </View>
    );
  }
  const borderColor = circle && color ? tint : Colors.Transparent;
  return (
    <PlainPressable
      aria-label={getIconLabel(icon)}
      {...rest}
      onPress={onPress}
      onLongPress={onLongPress}
      disabled={disabled}
      style={[containerStyle, { borderColor }, style]}
    >
      {drawing}
    </PlainPressable>
  );
});

function getInset({ padding, isLarge, isMed, circle, xs }: Look, isPressable: boolean) {
  if (padding && !isPressable) return Space[padding];
  if (isLarge) return Space.S;
  if (!isMed && !circle) return isPressable ? 4 : 0;
  if (!xs) return Space.XS;
  return isPressable ? Space.XXXS : Space.XXS;
}

function getBackdrop(backgroundColor?: ColorName, isDark?: boolean) {
  if (backgroundColor) return Colors[backgroundColor];
  return isDark ? `${Colors.DeepSpace}20` : Colors.Translacy;
}
