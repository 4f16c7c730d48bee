import type { ReactNode } from 'react';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { LayoutFlex } from '@/ui/layout/LayoutFlex';
import { LayoutSpacer } from '@/ui/layout/LayoutSpacer';
import { OKAText } from '@/ui/OKAText';
import { AvatarIcon, type AvatarIconProps } from '@/ui/people/AvatarIcon';

type Props = Pick<AvatarIconProps, 'cover' | 'onPress' | 'rect' | 'showIcon' | 'square' | 'uri'> & {
  title?: string;
  label?: string;
  row?: boolean;
  center?: boolean;
  /** Drawn over the picture. */
  renderImageAccessory?: () => ReactNode;
};

export function ImageLabel({ title, label, row, center, onPress, renderImageAccessory, ...picture }: Props) {
  const content = (
    <LayoutFlex row={row} start gap="XS">
      <AvatarIcon icon="LockSimple_XS" {...picture} />
      {renderImageAccessory?.()}
      <LayoutFlex shrink start>
        {Boolean(title) && (
          <OKAText.H5 numberOfLines={1} center={center}>
            {title}
          </OKAText.H5>
        )}
        {Boolean(title && label) && <LayoutSpacer size="XXXS" />}
        {Boolean(label) && (
          <OKAText.Desc2 numberOfLines={2} center={center} color={title ? 'Pebble' : 'Carbon'}>
            {label}
          </OKAText.Desc2>
        )}
      </LayoutFlex>
    </LayoutFlex>
  );
  return onPress ? <PlainPressable onPress={onPress}>{content}</PlainPressable> : content;
}
