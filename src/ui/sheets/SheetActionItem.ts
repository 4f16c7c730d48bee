import type { IconName } from '@/ui/icons/ICON_SVG';

/** A row of the action and single-choice sheets. */
export interface SheetActionItem {
  /** In single-choice lists also the value that is compared with the selected one. */
  label: string;
  onPress?: () => unknown;
  icon?: IconName;
  body?: string;
  isHide?: boolean;
}
