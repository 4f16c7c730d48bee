import { IconLabel } from '@/ui/texts/IconLabel';
import type { SheetActionItem } from './SheetActionItem';
import { SheetBase, type SheetBaseProps } from './SheetBase';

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
