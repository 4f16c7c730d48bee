import { useContext } from 'react';
import type { FontType } from '@/theme/Font';
import { PlainPressable, type PlainPressableProps } from '@/ui/controls/PlainPressable';
import { TextBasic, type TextBasicProps } from './TextBasic';
import { TitleIdContext } from './TitleIdContext';

export type TextBodyProps = TextBasicProps &
  Pick<PlainPressableProps, 'aria-label' | 'onPress' | 'role' | 'tabIndex'>;

const TITLES: readonly FontType[] = ['H1', 'H2'];

/**
 * The themed text; `onPress` makes it a control. The largest sizes are headings unless the caller gives a role, such
 * as "none" for a large number.
 */
export function TextBody({ onPress, role, tabIndex, 'aria-label': label, ...text }: TextBodyProps) {
  const { fontType = 'Body1', isDisabled, shrink, style } = text;
  const titleId = useContext(TitleIdContext);
  if (!onPress) {
    const textRole = role ?? (TITLES.includes(fontType) ? 'heading' : undefined);
    const id = textRole === 'heading' ? titleId : undefined;
    return <TextBasic {...text} fontType={fontType} role={textRole} id={id} />;
  }
  return (
    <PlainPressable
      role={role ?? 'button'}
      aria-label={label}
      tabIndex={tabIndex}
      onPress={onPress}
      disabled={isDisabled}
      style={shrink && { flexShrink: 1 }}
    >
      <TextBasic {...text} fontType={fontType} style={style ?? { opacity: isDisabled ? 0.4 : 1 }} />
    </PlainPressable>
  );
}
