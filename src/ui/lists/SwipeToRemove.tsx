import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import ReanimatedSwipeable from 'react-native-gesture-handler/ReanimatedSwipeable';
import { DragIsNoPress } from '@/platform/mouse/DragIsNoPress';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import type { IconName } from '@/ui/icons/ICON_SVG';
import { ImageSvg } from '@/ui/pictures/ImageSvg';

interface Props
  extends Pick<
    ComponentProps<typeof ReanimatedSwipeable>,
    'ref' | 'children' | 'containerStyle' | 'onSwipeableWillOpen'
  > {
  icon: IconName;
  onRemove: () => void;
  disabled?: boolean;
}

/** A swipe to the left uncovers a button behind the row. */
export const SwipeToRemove = ({ icon, onRemove, disabled, children, ...swipeable }: Props) => (
  <ReanimatedSwipeable
    {...swipeable}
    overshootFriction={8}
    renderRightActions={
      disabled
        ? undefined
        : () => (
            <PlainPressable aria-label="Remove" onPress={onRemove} style={styles.button}>
              <View style={styles.corner} />
              <ImageSvg icon={icon} color="Clay" />
            </PlainPressable>
          )
    }
  >
    <View
      accessibilityActions={disabled ? undefined : [{ name: 'delete', label: 'Remove' }]}
      onAccessibilityAction={onRemove}
    >
      <DragIsNoPress>{children}</DragIsNoPress>
    </View>
  </ReanimatedSwipeable>
);

const styles = StyleSheet.create({
  /** Fills the space beside the row's round corners. */
  corner: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: -Radius.M,
    width: Radius.M,
    backgroundColor: Colors.Ruby,
  },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Space.L,
    backgroundColor: Colors.Ruby,
  },
});
