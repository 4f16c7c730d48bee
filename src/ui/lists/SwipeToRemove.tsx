import { type ComponentProps, useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import ReanimatedSwipeable from 'react-native-gesture-handler/ReanimatedSwipeable';
import { DragIsNoPress } from '@/platform/mouse/DragIsNoPress';
import { Colors } from '@/theme/Colors';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { RemovalContext, RowContext } from '@/ui/controls/rowContexts';
import { ImageSvg } from '@/ui/pictures/ImageSvg';

interface Props
  extends Pick<
    ComponentProps<typeof ReanimatedSwipeable>,
    'ref' | 'children' | 'containerStyle' | 'onSwipeableWillOpen'
  > {
  icon: IconName;
  /** Names the row for screen readers. */
  label: string;
  onRemove: () => void;
  disabled?: boolean;
}

/** A swipe to the left uncovers a button behind the row. Until then, only the row itself offers to remove it. */
export const SwipeToRemove = (props: Props) => (
  // A list's row that is recycled for another item must not keep its button uncovered.
  <SwipeableRow key={useContext(RowContext)} {...props} />
);

function SwipeableRow({ icon, label, onRemove, disabled, children, ...swipeable }: Props) {
  const [isOpen, setOpen] = useState(false);
  return (
    <ReanimatedSwipeable
      {...swipeable}
      overshootFriction={8}
      onSwipeableOpen={() => setOpen(true)}
      onSwipeableClose={() => setOpen(false)}
      renderRightActions={
        disabled
          ? undefined
          : () => (
              <PlainPressable
                aria-label={`Remove ${label}`}
                aria-hidden={!isOpen}
                tabIndex={isOpen ? 0 : -1}
                onPress={onRemove}
                style={styles.button}
              >
                <View style={styles.corner} />
                <ImageSvg icon={icon} color="Clay" />
              </PlainPressable>
            )
      }
    >
      <RemovalContext value={disabled ? undefined : onRemove}>
        <DragIsNoPress>{children}</DragIsNoPress>
      </RemovalContext>
    </ReanimatedSwipeable>
  );
}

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
