/*
 * Lays out an icon on the left with a title, a text and an optional link below each other on its
 * right. The caller chooses the side padding and whether the dark colours apply.
 */
import { ImageSvg } from './ImageSvg';
import type { IconName } from './icons/ICON_SVG';
import { LayoutBox } from './LayoutBox';
import { LayoutFlex } from './LayoutFlex';
import { LayoutSpacer } from './LayoutSpacer';
import { OKAText } from './OKAText';
import type { SpaceSize } from './theme/Space';
import type { PressHandler } from './usePressGuard';

type Props = {
  icon: IconName;
  title: string;
  /**
   * Its text element is drawn even without a body, unlike the footer, which disappears together
   * with its spacer.
   */
  body?: string;
  /** An underlined link. */
  footer?: string;
  /**
   * Matters only when there is a footer, since the rest of the row doesn't react to presses.
   */
  onPressFooter?: PressHandler;
  paddingH?: SpaceSize;
  /**
   * Switches the colours of icon, icon background, title and body; the footer stays `Ocean` in
   * both modes.
   */
  isDark?: boolean;
  circle?: boolean;
};

/** A row of the pages of rules and guides. */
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
  // The footer's test is turned into a boolean because an empty string would otherwise itself
  // become a child, and React Native allows strings only inside text elements.
  return (
    <LayoutBox full paddingH={paddingH}>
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
                color="Ocean"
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
