import { PlainPressable, type PlainPressableProps } from '@/ui/controls/PlainPressable';
import { Font } from '@/ui/theme/Font';
import { TextBasic, type TextBasicProps } from './TextBasic';

export type TextBodyProps = TextBasicProps & Pick<PlainPressableProps, 'aria-label' | 'onPress' | 'role'>;

/** The themed text; with `onPress` it is a control. */
export function TextBody({ onPress, role, 'aria-label': label, ...text }: TextBodyProps) {
  const { fontType = 'Body1', isDisabled, shrink, style } = text;
  if (!onPress) return <TextBasic {...text} fontType={fontType} />;
  return (
    <PlainPressable
      role={role ?? 'button'}
      aria-label={label}
      onPress={onPress}
      disabled={isDisabled}
      drawnHeight={Font[fontType].Line}
      style={shrink && { flexShrink: 1 }}
    >
      <TextBasic {...text} fontType={fontType} style={style ?? { opacity: isDisabled ? 0.4 : 1 }} />
    </PlainPressable>
  );
}
