import type { IconName } from '@/theme/icons/ICON_SVG';
import type { SpaceSize } from '@/theme/Space';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { LayoutFlex } from '@/ui/layout/LayoutFlex';
import { LayoutSpacer } from '@/ui/layout/LayoutSpacer';
import { OKAText } from '@/ui/OKAText';
import { ImageSvg } from '@/ui/pictures/ImageSvg';

type Props = {
  icon: IconName;
  title: string;
  body?: string;
  /** Text of an underlined link. */
  footer?: string;
  onPressFooter?: PressHandler;
  paddingH?: SpaceSize;
  isDark?: boolean;
  circle?: boolean;
};

/** A row on the pages of rules and guides. */
export function ListItemActionIcon({
  icon,
  title,
  body,
  footer,
  onPressFooter,
  paddingH = 'L',
  isDark,
  circle,
}: Props) {
  return (
    // Above the next row, for the touch area of the link.
    <LayoutBox full paddingH={paddingH} style={footer ? { zIndex: 1 } : undefined}>
      <LayoutFlex row start>
        <ImageSvg
          icon={icon}
          color={isDark ? 'Gravity' : 'Carbon'}
          circle={circle}
          backgroundColor={isDark ? 'CosmicHaze' : 'Paper'}
        />
        <LayoutSpacer row />
        <LayoutFlex shrink start>
          <LayoutSpacer size="XXS" />
          <OKAText.H5 color={isDark ? 'Paper' : 'Carbon'}>{title}</OKAText.H5>
          <LayoutSpacer size="XXS" />
          <OKAText.Body2 color={isDark ? 'Clay' : 'Pebble'}>{body}</OKAText.Body2>
          {Boolean(footer) && (
            <>
              <LayoutSpacer size="XS" />
              <OKAText.Desc1
                role="link"
                color={isDark ? 'Starflower' : 'Cobalt'}
                onPress={onPressFooter}
                style={{ textDecorationLine: 'underline' }}
              >
                {footer}
              </OKAText.Desc1>
            </>
          )}
        </LayoutFlex>
      </LayoutFlex>
    </LayoutBox>
  );
}
