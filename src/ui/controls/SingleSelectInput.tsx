import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { formatCamel } from '@/format/names';
import type { ColorName } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { FIELD_HEIGHT } from '@/ui/fields/fieldSizes';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { LayoutFlex } from '@/ui/layout/LayoutFlex';
import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';
import { ImageSvg } from '@/ui/pictures/ImageSvg';
import { OverlaySingleSelect } from '@/ui/sheets/OverlaySingleSelect';
import type { SheetActionItem } from '@/ui/sheets/SheetAction';
import { SheetSingleSelect } from '@/ui/sheets/SheetSingleSelect';

interface SingleSelectInputProps {
  actionItems: SheetActionItem[];
  /** Text of the field, normally the label of the selected item. */
  value?: string;
  /** Label of the selected item, if the field shows a shorter text. */
  itemSelected?: string;
  title?: string;
  body?: string;
  /** Explanation shown in the sheet. */
  detail?: string;
  /** Opens a full-screen list instead of a sheet. */
  isOverlay?: boolean;
  backgroundColor?: ColorName;
  width?: number;
}

export function SingleSelectInput({
  actionItems,
  value,
  itemSelected = value,
  title,
  body,
  detail,
  isOverlay,
  backgroundColor = 'Paper',
  width = Width.Screen - 2 * Space.M,
}: SingleSelectInputProps) {
  const [isOpen, setOpen] = useState(false);
  const text = value ? formatCamel(value) : '';
  const chooser = { modalVisible: isOpen, setModalVisible: setOpen, title, itemSelected, actionItems };

  return (
    <>
      {!isOverlay && title ? (
        <>
          <OKAText.H5>{title}</OKAText.H5>
          <OKASpacer.XXS />
          {body ? (
            <>
              <OKAText.Body2 color="Pebble">{body}</OKAText.Body2>
              <OKASpacer.M />
            </>
          ) : null}
        </>
      ) : null}
      <LayoutBox
        full
        paddingV="S"
        paddingLeft="M"
        paddingRight="M"
        borderRadius="Default"
        backgroundColor={backgroundColor}
        style={[styles.field, { width }]}
        role="combobox"
        aria-label={[title, text].filter(Boolean).join(', ')}
        aria-expanded={isOpen}
        onPress={() => setOpen(true)}
      >
        <LayoutFlex row align full>
          <OKAText.Body1 noLineHeight shrink>
            {text}
          </OKAText.Body1>
          <ImageSvg icon="ChevronDown_S" small style={styles.icon} />
        </LayoutFlex>
      </LayoutBox>
      {isOverlay ? <OverlaySingleSelect {...chooser} /> : <SheetSingleSelect {...chooser} body={detail} />}
    </>
  );
}

const styles = StyleSheet.create({
  field: { minHeight: FIELD_HEIGHT, justifyContent: 'center' },
  /** Keeps the icon from making the field taller than its text. */
  icon: { marginVertical: -Space.XS },
});
