/*
 * Draws a rounded pill with a label between two optional icons. `isDark` picks default colours
 * that the caller can replace one by one. Props not used by the row itself go to the surrounding
 * `LayoutBox`, after the pill's paddings and radius, so they can override those.
 */
import type { ReactNode } from 'react';
import type { ColorName } from '@/theme/Colors';
import type { FontType } from '@/theme/Font';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { LayoutBox, type LayoutBoxProps } from '@/ui/layout/LayoutBox';
import { LayoutFlex } from '@/ui/layout/LayoutFlex';
import { LayoutSpacer } from '@/ui/layout/LayoutSpacer';
import { ImageBasic } from '@/ui/pictures/ImageBasic';
import { ImageSvg } from '@/ui/pictures/ImageSvg';
import { TextBody } from './TextBody';

type Picture = { uri: string; width: number; height: number };

type PillIconLabelProps = Omit<LayoutBoxProps, 'children' | 'style'> & {
  label?: string;
  /**
   * A string is taken as the name of an SVG icon, an object as a picture drawn at its own width
   * and height; `xs` does not resize the picture.
   */
  icon?: IconName | Picture;
  iconR?: IconName;
  iconColor?: ColorName;
  iconRColor?: ColorName;
  color?: ColorName;
  fontType?: FontType;
  bold?: boolean;
  /** Makes the left icon and the gap smaller. */
  xs?: boolean;
  isDark?: boolean;
  /** Drawn before the label's row. */
  children?: ReactNode;
  /**
   * Takes the place of the omitted `style` and is applied last, so it can undo the centring of the
   * pill in its parent.
   */
  styleBox?: LayoutBoxProps['style'];
};

/**
 * `isDark` has to stay ahead of the colours in this list, because their defaults read it and are
 * evaluated in order.
 */
export function PillIconLabel({
  label,
  icon,
  iconR,
  isDark,
  color = isDark ? 'White' : 'Carbon',
  iconColor = isDark ? 'White' : 'Carbon',
  iconRColor = 'Carbon',
  backgroundColor = isDark ? 'Carbon' : 'Paper',
  fontType = 'Desc1',
  bold,
  xs,
  children,
  styleBox,
  ...box
}: PillIconLabelProps) {
  // A gap follows the left icon. With a right icon alone, an `XS` gap goes before the label
  // instead, to balance the icon at the other end.
  return (
    <LayoutBox
      paddingTop="XS"
      paddingBottom="XS"
      borderRadius="Round"
      backgroundColor={backgroundColor}
      {...box}
      style={[{ alignSelf: 'center' }, styleBox]}
    >
      {children}
      <LayoutFlex row align center>
        {typeof icon === 'string' && <ImageSvg icon={icon} color={iconColor} small={!xs} xs={xs} />}
        {typeof icon === 'object' && <ImageBasic asset={icon} width={icon.width} height={icon.height} />}
        {icon && <LayoutSpacer row size={xs ? 'XXS' : 'XS'} />}
        {!icon && iconR && <LayoutSpacer row size="XS" />}
        <TextBody fontType={fontType} bold={bold} color={color}>
          {label}
        </TextBody>
        {iconR && (
          <>
            <LayoutSpacer row size="XXS" />
            <ImageSvg small icon={iconR} color={iconRColor} />
          </>
        )}
      </LayoutFlex>
    </LayoutBox>
  );
}
