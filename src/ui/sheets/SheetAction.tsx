import type { IconName } from '@/theme/icons/ICON_SVG';
import { IconLabel } from '@/ui/texts/IconLabel';
import { SheetBase, type SheetBaseProps } from './SheetBase';

/** An item of the action and single-choice sheets. */
export interface SheetActionItem {
  /** Single-choice lists also compare it with the selected value. */
  label: string;
  onPress?: () => unknown;
  icon?: IconName;
  body?: string;
  isHide?: boolean;
}

export interface SheetActionProps
  extends Pick<
    SheetBaseProps,
    'modalVisible' | 'setModalVisible' | 'isDark' | 'title' | 'body' | 'numberOfLines' | 'children'
  > {
  actionItems?: SheetActionItem[];
}

export const SheetAction = ({ actionItems = [], children, ...base }: SheetActionProps) => (
  <SheetBase label={base.title ?? 'Options'} {...base}>
    {children}
    {actionItems
      .filter((item) => !item.isHide)
      .map(({ icon, label, onPress }) => (
        <IconLabel.M
          key={label}
          icon={icon}
          label={label}
          onPress={onPress}
          isDark={base.isDark}
          withMargin
        />
      ))}
  </SheetBase>
);
