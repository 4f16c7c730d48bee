import type { IconName } from '@/theme/icons/ICON_SVG';

/** An item of the action and single-choice sheets. */
export interface SheetActionItem {
  /** Single-choice lists also compare it with the selected value. */
  label: string;
  onPress?: () => unknown;
  icon?: IconName;
  body?: string;
  isHide?: boolean;
}
