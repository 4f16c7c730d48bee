import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';

import { type ColorName, Colors } from '@/theme/Colors';
import { Space, type SpaceSize } from '@/theme/Space';

type LayoutViewProps = Pick<ViewProps, 'children' | 'onLayout' | 'pointerEvents'> & {
  paddingTop?: SpaceSize;
  paddingRight?: SpaceSize;
  paddingBottom?: SpaceSize;
  paddingLeft?: SpaceSize;
  marginTop?: SpaceSize;
  marginRight?: SpaceSize;
  marginBottom?: SpaceSize;
  marginLeft?: SpaceSize;
  /** A step of the spacing scale, unlike the radius of the other boxes. */
  borderRadius?: SpaceSize;
  full?: boolean;
  grow?: boolean;
  shrink?: boolean;
  /** Positioned absolutely in the parent's top left corner. */
  floating?: boolean;
  backgroundColor?: ColorName;
  style?: StyleProp<ViewStyle>;
};

export function LayoutView({
  children,
  paddingTop = 'None',
  paddingRight = 'None',
  paddingBottom = 'None',
  paddingLeft = 'None',
  marginTop = 'None',
  marginRight = 'None',
  marginBottom = 'None',
  marginLeft = 'None',
  borderRadius = 'None',
  full,
  grow,
  shrink,
  floating,
  backgroundColor,
  pointerEvents,
  onLayout,
  style,
}: LayoutViewProps) {
  const viewStyle: ViewStyle = {
    paddingTop: Space[paddingTop],
    paddingRight: Space[paddingRight],
    paddingBottom: Space[paddingBottom],
    paddingLeft: Space[paddingLeft],
    marginTop: Space[marginTop],
    marginRight: Space[marginRight],
    marginBottom: Space[marginBottom],
    marginLeft: Space[marginLeft],
    borderRadius: Space[borderRadius],
    width: full ? '100%' : undefined,
    flexGrow: grow ? 1 : 0,
    flexShrink: shrink ? 1 : 0,
    position: floating ? 'absolute' : 'relative',
    top: 0,
    left: 0,
    backgroundColor: backgroundColor && Colors[backgroundColor],
  };
  return (
    <View pointerEvents={pointerEvents} onLayout={onLayout} style={[viewStyle, style]}>
      {children}
    </View>
  );
}
