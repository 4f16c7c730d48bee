/*
 * Renders a native `Text` styled from the theme. The flags are separated from the native props and
 * turned into one style by `getFontStyle`; the caller's `style` comes after it and wins where both
 * set a value. The children pass through `wrapTexts`, which leaves a lone string as it is.
 */
import { Children, type ReactNode, type Ref } from 'react';
import { Text, type TextProps, type TextStyle } from 'react-native';

import { type ColorName, Colors } from '@/theme/Colors';
import { Font, type FontType } from '@/theme/Font';
import { fontFamilies } from '@/theme/fontFamilies';

type FontFlags = {
  /** Without it only the caller's style applies. */
  fontType?: FontType;
  color?: ColorName;
  /** Uses "Paper", unless `color` is given. */
  white?: boolean;
  /**
   * Switches to the bold body family whatever the font type, so a type with a family of its own
   * loses it.
   */
  bold?: boolean;
  center?: boolean;
  withMargin?: boolean;
  /**
   * Makes the line as tall as the font size and adds a top margin of 2. It takes precedence over
   * `isMessage`.
   */
  noLineHeight?: boolean;
  isMessage?: boolean;
  /**
   * Changes the opacity only; blocking a press is up to the component around the text.
   */
  isDisabled?: boolean;
  shrink?: boolean;
};

export type TextBasicProps = FontFlags &
  Pick<
    TextProps,
    | 'children'
    | 'ellipsizeMode'
    | 'id'
    | 'maxFontSizeMultiplier'
    | 'numberOfLines'
    | 'onLayout'
    | 'onTextLayout'
    | 'role'
    | 'style'
  > & {
    ref?: Ref<Text>;
  };

export function TextBasic({
  ref,
  id,
  role,
  children,
  numberOfLines,
  maxFontSizeMultiplier,
  ellipsizeMode = 'tail',
  onLayout,
  onTextLayout,
  style,
  fontType,
  ...flags
}: TextBasicProps) {
  return (
    <Text
      ref={ref}
      id={id}
      role={role}
      numberOfLines={numberOfLines}
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      ellipsizeMode={ellipsizeMode}
      onLayout={onLayout}
      onTextLayout={onTextLayout}
      style={[fontType && getFontStyle(fontType, flags), style]}
    >
      {wrapTexts(children)}
    </Text>
  );
}

/**
 * Gives every text beside others an element of its own: once a browser has translated a bare one, React can neither
 * change nor remove it. Texts in fragments stay bare.
 */
const wrapTexts = (children: ReactNode): ReactNode =>
  typeof children === 'object'
    ? Children.map(children, (child) => (typeof child === 'object' ? child : <Text>{child}</Text>))
    : children;

/**
 * Returns a value for each property, also where no flag is set. Text without flags is therefore
 * left-aligned, does not shrink and has no bottom margin until the caller's style says otherwise.
 */
function getFontStyle(fontType: FontType, flags: Omit<FontFlags, 'fontType'>): TextStyle {
  const { Family, Size, Line, Margin } = Font[fontType];
  // Takes off one thirty-second of the line height: 32 becomes 31, and 24 becomes 23.25.
  const messageLine = Line - Line / 32;
  return {
    color: flags.color ? Colors[flags.color] : flags.white ? Colors.Paper : Colors.Carbon,
    fontSize: Size,
    lineHeight: flags.noLineHeight ? Size : flags.isMessage ? messageLine : Line,
    marginTop: flags.noLineHeight ? 2 : 0,
    fontFamily: flags.bold ? fontFamilies.bodyBold : Family,
    textAlign: flags.center ? 'center' : 'left',
    marginBottom: flags.withMargin ? Margin : 0,
    opacity: flags.isDisabled ? 0.3 : 1,
    flexShrink: flags.shrink ? 1 : 0,
  };
}
