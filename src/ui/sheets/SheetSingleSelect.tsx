/*
 * Lists the visible action items as rows and marks the one whose label equals `itemSelected`.
 * Pressing a row runs its handler and closes the sheet, even if the item has no handler.
 */
import { Fragment } from 'react';
import { SingleSelectRow } from '@/ui/controls/SingleSelectRow';
import { OKASpacer } from '@/ui/OKASpacer';
import type { SheetActionItem } from './SheetAction';
import { SheetBase, type SheetBaseProps } from './SheetBase';

interface SheetSingleSelectProps
  extends Pick<
    SheetBaseProps,
    'modalVisible' | 'setModalVisible' | 'isDark' | 'title' | 'body' | 'children'
  > {
  /**
   * Labels must be unique: they serve as React keys and decide the check mark, so two items with
   * the same label would both be marked.
   */
  actionItems: SheetActionItem[];
  /** Label of the item with the check mark. */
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
