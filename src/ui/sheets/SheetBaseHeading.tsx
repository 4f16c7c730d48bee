import { useState } from 'react';
import { getTextScale } from '@/platform/textSize/getTextScale';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { LayoutFlex } from '@/ui/layout/LayoutFlex';
import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';
import { ImageSvg } from '@/ui/pictures/ImageSvg';

export interface SheetBaseHeadingProps {
  title?: string;
  body?: string;
  overline?: string;
  /** Maximum number of lines of the body; enlarged text may have more. */
  numberOfLines?: number;
  /** To the right of the title: a text button, which needs both of these props, or else `icon`. */
  onPressLabel?: () => void;
  buttonTextLabel?: string;
  icon?: IconName;
  isDark?: boolean;
  hasPadding?: boolean;
}

export function SheetBaseHeading({
  title,
  body,
  overline,
  numberOfLines = 2,
  onPressLabel,
  buttonTextLabel,
  icon,
  isDark,
  hasPadding,
}: SheetBaseHeadingProps) {
  const strong = isDark ? 'Paper' : 'Carbon';
  const soft = isDark ? 'Gravity' : 'Pebble';
  const [textScale] = useState(getTextScale);
  return (
    <>
      <LayoutBox full paddingH={hasPadding ? 'M' : 'None'}>
        {overline ? (
          <>
            <OKAText.Overline color={soft}>{overline}</OKAText.Overline>
            <OKASpacer.S />
          </>
        ) : null}
        <LayoutFlex row align full gap="S">
          <OKAText.Body1 size="H2" noLineHeight shrink color={strong}>
            {title}
          </OKAText.Body1>
          {onPressLabel && buttonTextLabel ? (
            <OKAText.Button3 color={strong} onPress={onPressLabel}>
              {buttonTextLabel}
            </OKAText.Button3>
          ) : (
            icon && <ImageSvg icon={icon} color={strong} onPress={onPressLabel} />
          )}
        </LayoutFlex>
        {body ? (
          <>
            <OKASpacer.S />
            <OKAText.Body2 color={soft} numberOfLines={Math.ceil(numberOfLines * textScale)}>
              {body}
            </OKAText.Body2>
          </>
        ) : null}
      </LayoutBox>
      <OKASpacer.LL />
    </>
  );
}
