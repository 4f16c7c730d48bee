import { useState } from 'react';

import { formatCamel } from '@/data/format/formatCamel';

import { ImageSvg } from './ImageSvg';
import { LayoutBox } from './LayoutBox';
import { LayoutFlex } from './LayoutFlex';
import { OKASpacer } from './OKASpacer';
import { OKAText } from './OKAText';
import { OverlaySingleSelect } from './OverlaySingleSelect';
import type { SheetActionItem } from './SheetActionItem';
import { SheetSingleSelect } from './SheetSingleSelect';
import type { ColorName } from './theme/Colors';
import { Space } from './theme/Space';
import { Width } from './theme/Width';

interface SingleSelectInputProps {
  actionItems: SheetActionItem[];
  /** The label of the current choice. */
  value?: string;
  title?: string;
  body?: string;
  /** Text of the sheet. */
  detail?: string;
  /** Chooses on a full screen instead of a sheet. */
  isOverlay?: boolean;
  backgroundColor?: ColorName;
  width?: number;
}

/** A field for one choice out of a short list. */
export function SingleSelectInput({
  actionItems,
  value,
  title,
  body,
  detail,
  isOverlay,
  backgroundColor = 'Paper',
  width = Width.Screen - 2 * Space.M,
}: SingleSelectInputProps) {
  const [isOpen, setOpen] = useState(false);
  const chooser = { modalVisible: isOpen, setModalVisible: setOpen, title, itemSelected: value, actionItems };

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
        borderRadius="Default"
        backgroundColor={backgroundColor}
        style={{ width }}
        role="combobox"
        aria-label={title}
        aria-expanded={isOpen}
        onPress={() => setOpen(true)}
      >
        <LayoutFlex row align full>
          <OKAText.Body1 noLineHeight shrink>
            {value ? formatCamel(value) : ''}
          </OKAText.Body1>
          <ImageSvg icon="ChevronDown_S" small />
        </LayoutFlex>
      </LayoutBox>
      {isOverlay ? <OverlaySingleSelect {...chooser} /> : <SheetSingleSelect {...chooser} body={detail} />}
    </>
  );
}
