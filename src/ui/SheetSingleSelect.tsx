import { Fragment } from 'react';

import { OKASpacer } from './OKASpacer';
import type { SheetActionItem } from './SheetActionItem';
import { SheetBase, type SheetBaseProps } from './SheetBase';
import { SingleSelectRow } from './SingleSelectRow';

interface SheetSingleSelectProps
  extends Pick<
    SheetBaseProps,
    'modalVisible' | 'setModalVisible' | 'isDark' | 'title' | 'body' | 'children'
  > {
  actionItems: SheetActionItem[];
  /** Label of the item that gets the check mark. */
  itemSelected?: string;
}

export const SheetSingleSelect = ({
  actionItems,
  itemSelected,
  children,
  ...base
}: SheetSingleSelectProps) => (
  <SheetBase {...base}>
    {children}
    {actionItems
      .filter((item) => !item.isHide)
      .map((item) => (
        <Fragment key={item.label}>
          <SingleSelectRow
            item={item}
            isSelected={item.label === itemSelected}
            isDark={base.isDark}
            onPress={() => {
              item.onPress?.();
              base.setModalVisible(false);
            }}
          />
          <OKASpacer.XS />
        </Fragment>
      ))}
  </SheetBase>
);
