import { DIM_WIDTH } from '@/base/screen';
import { Colors } from '@/theme/Colors';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { Space } from '@/theme/Space';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { LayoutFlex } from '@/ui/layout/LayoutFlex';
import { LayoutSpacer } from '@/ui/layout/LayoutSpacer';
import { OKAText } from '@/ui/OKAText';
import { ImageSvg } from '@/ui/pictures/ImageSvg';

type Props = {
  title: string;
  body?: string;
  /** Shown at the right end, usually a count. */
  label?: string;
  icon: IconName;
  onPress?: PressHandler;
  isDelete?: boolean;
  hideArrow?: boolean;
};

const rowStyle = {
  width: DIM_WIDTH - 2 * Space.M,
  borderBottomWidth: 1,
  borderBottomColor: Colors.Paper,
};

/** A menu row of groups, challenges and quest teams. */
export function GroupDetailListItem({ title, body, label, icon, onPress, isDelete, hideArrow }: Props) {
  const color = isDelete ? 'Ruby' : 'Carbon';
  return (
    <LayoutBox padding="S" onPress={onPress} style={rowStyle}>
      <LayoutFlex row align full start>
        <ImageSvg icon={icon} color={color} />
        <LayoutSpacer row />
        <LayoutFlex row align withGrow shrink gap="XS">
          <OKAText.H5 shrink color={color}>
            {title}
          </OKAText.H5>
          {Boolean(body) && <OKAText.Desc1 color="Pebble">{body}</OKAText.Desc1>}
          <LayoutFlex row align>
            {Boolean(label) && (
              <OKAText.Body2 noLineHeight color="Pebble">
                {label}
              </OKAText.Body2>
            )}
            <LayoutSpacer row size="XXXS" />
            {!isDelete && !hideArrow && <ImageSvg xs icon="ChevronRight_XS" color="Gravity" />}
          </LayoutFlex>
        </LayoutFlex>
      </LayoutFlex>
    </LayoutBox>
  );
}
