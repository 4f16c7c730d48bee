/*
 * Draws an icon and a label side by side, pressable when `onPress` is given. The variants of
 * `IconLabel` are presets of gap and font over one shared base, which builds the row first and
 * then decides whether to wrap it.
 */
import type { ColorName } from '@/theme/Colors';
import type { FontType } from '@/theme/Font';
import type { IconName } from '@/theme/icons/ICON_SVG';
import type { SpaceSize } from '@/theme/Space';
import { PlainPressable, type PlainPressableProps } from '@/ui/controls/PlainPressable';
import { LayoutFlex } from '@/ui/layout/LayoutFlex';
import { LayoutSpacer } from '@/ui/layout/LayoutSpacer';
import { ImageSvg } from '@/ui/pictures/ImageSvg';
import { TextBody } from './TextBody';

type IconLabelProps = Pick<PlainPressableProps, 'onPress'> & {
  icon?: IconName;
  label?: string;
  /**
   * Fades the row even when there is no `onPress`; with one, it also blocks the press.
   */
  isDisabled?: boolean;
  /** Adds a gap below. */
  withMargin?: boolean;
  isDark?: boolean;
  /**
   * Colour of the label, which wins over the choice made from `isDark`. The icon does not follow
   * it.
   */
  color?: ColorName;
  /** Applies on light surfaces only. */
  iconColor?: ColorName;
  /** Size of the gaps; "M" also makes the icon large. */
  size?: SpaceSize;
  fontType?: FontType;
};

function IconLabelBase({
  icon,
  label,
  onPress,
  isDisabled = false,
  withMargin,
  isDark,
  color,
  iconColor = 'Pebble',
  size = 'M',
  fontType = 'Body1',
}: IconLabelProps) {
  const row = (
    <LayoutFlex row align start style={{ opacity: isDisabled ? 0.3 : 1 }}>
      {icon && (
        <ImageSvg
          icon={icon}
          small={size !== 'M'}
          color={isDark ? 'Gravity' : iconColor}
          style={onPress && { padding: 4 }}
        />
      )}
      <LayoutSpacer row size={size} />
      <TextBody
        shrink
        fontType={fontType}
        color={color ?? (isDark ? 'Paper' : 'Carbon')}
        style={{ marginTop: 2 }}
      >
        {label}
      </TextBody>
    </LayoutFlex>
  );
  // The gap below lies outside the pressable, so it does not enlarge the area that reacts to a
  // press.
  return (
    <>
      {onPress ? (
        <PlainPressable onPress={onPress} disabled={isDisabled}>
          {row}
        </PlainPressable>
      ) : (
        row
      )}
      {withMargin && <LayoutSpacer size={size} />}
    </>
  );
}

/**
 * The caller's props are spread last and so replace a preset. A prop passed as `undefined`
 * replaces it too, and the default of the base then applies: `Body2` with an undefined `size` gets
 * "M", not "S".
 */
export const IconLabel = {
  Overline: (props: IconLabelProps) => <IconLabelBase size="XS" fontType="Overline" {...props} />,
  Body1: (props: IconLabelProps) => <IconLabelBase size="S" fontType="Body1" {...props} />,
  Body2: (props: IconLabelProps) => <IconLabelBase size="S" fontType="Body2" {...props} />,
  S: (props: IconLabelProps) => <IconLabelBase size="S" fontType="Body1" {...props} />,
  M: (props: IconLabelProps) => <IconLabelBase size="M" fontType="Body1" {...props} />,
};
