import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';

import { type ColorName, Colors } from '@/theme/Colors';
import { Radius, type RadiusSize } from '@/theme/Radius';
import { Space, type SpaceSize } from '@/theme/Space';

type Placement = {
  center?: boolean;
  end?: boolean;
  start?: boolean;
  around?: boolean;
};

type LayoutFlexProps = Pick<ViewProps, 'children' | 'onLayout' | 'pointerEvents'> &
  Placement & {
    row?: boolean;
    /** Cross-axis alignment: `align` centres the children, `bot` moves them to the end. */
    align?: boolean;
    bot?: boolean;
    withGrow?: boolean;
    shrink?: boolean;
    full?: boolean;
    wrap?: boolean;
    marginBottom?: SpaceSize;
    gap?: SpaceSize;
    backgroundColor?: ColorName;
    borderRadius?: RadiusSize;
    style?: StyleProp<ViewStyle>;
  };

/** A row or column without padding; see `LayoutBox` for one that is padded or pressable. */
export function LayoutFlex({
  children,
  row,
  align,
  bot,
  center,
  end,
  start,
  around,
  withGrow,
  shrink,
  full,
  wrap,
  marginBottom = 'None',
  gap,
  backgroundColor,
  borderRadius,
  pointerEvents,
  onLayout,
  style,
}: LayoutFlexProps) {
  const flexStyle: ViewStyle = {
    flexDirection: row ? 'row' : 'column',
    alignSelf: 'stretch',
    alignItems: align ? 'center' : bot ? 'flex-end' : 'flex-start',
    justifyContent: getPlacement({ center, end, start, around }),
    flexGrow: withGrow ? 1 : 0,
    flexShrink: shrink ? 1 : 0,
    flexWrap: wrap ? 'wrap' : 'nowrap',
    width: full ? '100%' : undefined,
    marginBottom: Space[marginBottom],
    gap: gap && Space[gap],
    backgroundColor: backgroundColor && Colors[backgroundColor],
    borderRadius: borderRadius && Radius[borderRadius],
  };
  return (
    <View pointerEvents={pointerEvents} onLayout={onLayout} style={[flexStyle, style]}>
      {children}
    </View>
  );
}

function getPlacement({ center, end, start, around }: Placement) {
  if (center) return 'center';
  if (end) return 'flex-end';
  if (start) return 'flex-start';
  return around ? 'space-around' : 'space-between';
}
