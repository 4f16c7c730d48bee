import type { AccessibilityProps, GestureResponderEvent } from 'react-native';

export interface RowActions {
  /** What a long press does. Screen readers of phones know this one themselves. */
  openOptions?: (event: GestureResponderEvent) => void;
  /** What a swipe does. */
  remove?: () => void;
}

/** Offers a control's gestures to people who can't make them. */
export const rowActions = ({ remove }: RowActions): AccessibilityProps | undefined =>
  remove && {
    accessibilityActions: [{ name: 'delete', label: 'Remove' }],
    onAccessibilityAction: remove,
  };
