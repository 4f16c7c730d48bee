import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { type ColorName, Colors } from '@/theme/Colors';
import { Radius, type RadiusSize } from '@/theme/Radius';
import { Space, type SpaceSize } from '@/theme/Space';
import { PlainPressable, type PlainPressableProps } from '@/ui/controls/PlainPressable';

type Padding = {
  /** Defaults to "M" if no padding is given at all. */
  padding?: SpaceSize;
  /** `paddingV` alone leaves the sides without padding, `paddingH` alone the top and bottom. */
  paddingV?: SpaceSize;
  paddingH?: SpaceSize;
  paddingTop?: SpaceSize;
  paddingBottom?: SpaceSize;
  paddingLeft?: SpaceSize;
  paddingRight?: SpaceSize;
};

export type LayoutBoxProps = Omit<ViewProps, 'style'> &
  Pick<PlainPressableProps, 'disabled' | 'onLongPress' | 'onPress'> &
  Padding & {
    marginBottom?: SpaceSize;
    marginRight?: SpaceSize;
    marginLeft?: SpaceSize;
    row?: boolean;
    center?: boolean;
    full?: boolean;
    grow?: boolean;
    shrink?: boolean;
    gap?: SpaceSize;
    borderRadius?: RadiusSize;
    backgroundColor?: ColorName;
    borderColor?: ColorName;
    style?: StyleProp<ViewStyle>;
  };

/** A padded box; `onPress` or `onLongPress` makes it pressable. */
export function LayoutBox({
  padding,
  paddingV,
  paddingH,
  paddingTop,
  paddingBottom,
  paddingLeft,
  paddingRight,
  marginBottom = 'None',
  marginRight = 'None',
  marginLeft = 'None',
  row,
  center,
  full,
  grow,
  shrink,
  gap,
  borderRadius,
  backgroundColor,
  borderColor,
  onPress,
  onLongPress,
  disabled,
  pointerEvents,
  style,
  ...rest
}: LayoutBoxProps) {
  const boxStyle: ViewStyle = {
    ...getPadding({ padding, paddingV, paddingH, paddingTop, paddingBottom, paddingLeft, paddingRight }),
    marginBottom: Space[marginBottom],
    marginRight: Space[marginRight],
    marginLeft: Space[marginLeft],
    flexDirection: row ? 'row' : 'column',
    alignItems: center ? 'center' : 'flex-start',
    justifyContent: center ? 'center' : 'space-between',
    width: full ? '100%' : undefined,
    flexGrow: grow ? 1 : 0,
    flexShrink: shrink ? 1 : 0,
    gap: gap && Space[gap],
    borderRadius: borderRadius ? Radius[borderRadius] : 0,
    backgroundColor: backgroundColor && Colors[backgroundColor],
    borderColor: borderColor ? Colors[borderColor] : Colors.Transparent,
    borderWidth: borderColor ? 1 : 0,
  };

  if (onPress || onLongPress) {
    return (
      <PlainPressable
        {...rest}
        onPress={onPress}
        onLongPress={onLongPress}
        disabled={disabled}
        style={[boxStyle, style]}
      />
    );
  }
  return <View {...rest} pointerEvents={pointerEvents} style={[boxStyle, style]} />;
}

function getPadding({ padding = 'M', paddingV, paddingH, ...side }: Padding) {
  const vertical = paddingH ? 'None' : (paddingV ?? padding);
  const horizontal = paddingV ? 'None' : (paddingH ?? padding);
  return {
    paddingTop: Space[side.paddingTop ?? vertical],
    paddingBottom: Space[side.paddingBottom ?? vertical],
    paddingLeft: Space[side.paddingLeft ?? horizontal],
    paddingRight: Space[side.paddingRight ?? horizontal],
  };
}
