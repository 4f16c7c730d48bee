import { memo } from 'react';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { LayoutFlex } from '@/ui/layout/LayoutFlex';
import { LayoutSpacer } from '@/ui/layout/LayoutSpacer';
import { OKAText } from '@/ui/OKAText';
import { AvatarIcon } from '@/ui/people/AvatarIcon';

type Props = {
  uri?: string | null;
  title?: string;
  body?: string;
  onPress?: PressHandler;
  showIcon?: boolean;
  width?: number;
};

export const ImageListItem = memo(function ImageListItem({
  uri,
  title,
  body,
  onPress,
  showIcon,
  width,
}: Props) {
  return (
    <LayoutBox full grow paddingV="XS" onPress={onPress}>
      <LayoutFlex row align start>
        <AvatarIcon icon="LockSimple_XS" showIcon={showIcon} uri={uri} width={width} />
        <LayoutSpacer row />
        <LayoutFlex shrink start>
          <OKAText.H5>{title}</OKAText.H5>
          {Boolean(body) && (
            <>
              <LayoutSpacer size="XXXS" />
              <OKAText.Body2 color="Pebble">{body}</OKAText.Body2>
            </>
          )}
        </LayoutFlex>
      </LayoutFlex>
    </LayoutBox>
  );
});
