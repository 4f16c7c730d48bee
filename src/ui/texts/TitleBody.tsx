/*
 * Stacks an optional overline, a title and an optional body. The variants of `TitleBody` fix the
 * two fonts and the gap between title and body, and one base does the drawing. The overline and
 * the body each bring their own spacer, so an absent or empty one leaves no gap behind.
 */
import { View } from 'react-native';
import type { FontType } from '@/theme/Font';
import type { SpaceSize } from '@/theme/Space';
import { LayoutSpacer } from '@/ui/layout/LayoutSpacer';
import { OKAText } from '@/ui/OKAText';
import { TextBody, type TextBodyProps } from './TextBody';

/**
 * `onPress` reaches the body text, not the title, so without a body there is nothing to press.
 */
type TitleBodyProps = Pick<TextBodyProps, 'onPress'> & {
  overline?: string;
  title?: string;
  body?: string;
  isDark?: boolean;
  /** For grey backgrounds. */
  isOnPaper?: boolean;
  /** Maximum number of lines of the body. */
  numberOfLines?: number;
  center?: boolean;
};

/**
 * Kept apart from `TitleBodyProps` so that callers choose a variant instead of mixing fonts and
 * gaps.
 */
type Look = { titleFont: FontType; bodyFont: FontType; gap: SpaceSize };

function TitleBodyBase({
  overline,
  title,
  body,
  isDark,
  isOnPaper,
  numberOfLines,
  onPress,
  center,
  titleFont,
  bodyFont,
  gap,
}: TitleBodyProps & Look) {
  // `isDark` is tested first, so `isOnPaper` has no effect together with it.
  const quiet = isDark ? 'Gravity' : isOnPaper ? 'Stone' : 'Pebble';
  return (
    <View style={{ maxWidth: '100%' }}>
      {Boolean(overline) && (
        <>
          <OKAText.Overline color={quiet}>{overline}</OKAText.Overline>
          <LayoutSpacer size="S" />
        </>
      )}
      <TextBody fontType={titleFont} color={isDark ? 'Paper' : 'Carbon'} center={center}>
        {title}
      </TextBody>
      {Boolean(body) && (
        <>
          <LayoutSpacer size={gap} />
          <TextBody
            fontType={bodyFont}
            color={quiet}
            center={center}
            numberOfLines={numberOfLines}
            onPress={onPress}
          >
            {body}
          </TextBody>
        </>
      )}
    </View>
  );
}

/**
 * The title font also decides the role: `TextBody` treats "H1" and "H2" as headings, while the
 * titles of the `H5` and `Body1` variants are plain text to a screen reader.
 */
export const TitleBody = {
  H1: (props: TitleBodyProps) => <TitleBodyBase titleFont="H1" bodyFont="Body1" gap="S" {...props} />,
  H2: (props: TitleBodyProps) => <TitleBodyBase titleFont="H2" bodyFont="Body2" gap="S" {...props} />,
  H5: (props: TitleBodyProps) => <TitleBodyBase titleFont="H5" bodyFont="Desc1" gap="XXS" {...props} />,
  Body1: (props: TitleBodyProps) => <TitleBodyBase titleFont="Body1" bodyFont="Desc1" gap="XXS" {...props} />,
};
