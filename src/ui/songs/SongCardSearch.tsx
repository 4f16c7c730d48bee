/*
 * Draws one song as a row: the tile, a column of optional texts, then marks for playing and added.
 * The row content is built once and put into one of two holders. A plain view is enough when
 * nothing can be pressed or removed; otherwise a `PlainPressable` carries the press and a spoken
 * label. Props that the row does not name itself pass straight to `SongCardIcon`.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { DIM_WIDTH } from '@/base/screen';
import { getTextScale } from '@/platform/textSize/getTextScale';
import type { FontType } from '@/theme/Font';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { IMG } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { RemovalContext } from '@/ui/controls/rowContexts';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { OKA } from '@/ui/OKA';
import { WORK_NAME_LINES } from '@/ui/texts/NAME_LINES';
import { SongCardIcon, type SongCardIconProps } from './SongCardIcon';

interface Props extends Omit<SongCardIconProps, 'isLarge'> {
  name?: string;
  composer?: string;
  /**
   * Without a handler the row is still a `PlainPressable` inside a `RemovalContext`, but with the
   * role of a group instead of a button.
   */
  onPress?: PressHandler;
  /** Already chosen: dimmed and not pressable. */
  isAdded?: boolean;
  isPlaying?: boolean;
  isCenter?: boolean;
  width?: number;
  /**
   * Its presence also switches the line limit of the name from `LINES` to `WORK_NAME_LINES`.
   */
  body?: string;
  footer?: string;
  /**
   * Drawn only together with `footer`.
   */
  footerIcon?: IconName;
  isListItem?: boolean;
  /**
   * Wins over the size that `isListItem` picks, and turns off the bold name.
   */
  fontType?: FontType;
}

/**
 * Grows with the text scale so that large fonts keep room for the name: a scale of 1 gives 2
 * lines, 1.3 gives 2.6 and so 3. It is computed once, when the module loads.
 */
const LINES = Math.ceil(2 * getTextScale());

export function SongCardSearch({
  name,
  composer,
  onPress,
  isAdded = false,
  isPlaying,
  isCenter,
  width = DIM_WIDTH - 2 * Space.M,
  body,
  footer,
  footerIcon,
  isListItem,
  fontType,
  ...tile
}: Props) {
  const isRemovable = useContext(RemovalContext) !== undefined;
  // Read from `tile` rather than taken out of it above, because `SongCardIcon` needs the flag as
  // well.
  const { isDark } = tile;
  const soft = isDark ? 'Gravity' : 'Pebble';
  const row = (
    <>
      <SongCardIcon {...tile} />
      <View style={styles.texts}>
        {name ? (
          <OKA.Text.Body1
            size={fontType ?? (isListItem ? 'H5' : 'Body2')}
            bold={!fontType}
            white={isDark}
            numberOfLines={body ? WORK_NAME_LINES : LINES}
          >
            {name}
          </OKA.Text.Body1>
        ) : null}
        {composer ? (
          <OKA.Text.Desc1 color={soft} numberOfLines={1} style={styles.composer}>
            {composer}
          </OKA.Text.Desc1>
        ) : null}
        {body ? (
          <OKA.Text.Desc2 color={soft} numberOfLines={1}>
            {body}
          </OKA.Text.Desc2>
        ) : null}
        {footer ? (
          <View style={styles.footer}>
            {footerIcon && <OKA.Svg icon={footerIcon} xs color={soft} />}
            <OKA.Text.Desc2 color={soft} numberOfLines={1}>
              {footer}
            </OKA.Text.Desc2>
          </View>
        ) : null}
      </View>
      {isPlaying && <OKA.Icon icon={IMG.BARS_PLAYING} size="ImageXXXS" />}
      {isAdded && <OKA.Svg icon="Checkmark" color={isDark ? 'Paper' : 'Carbon'} />}
    </>
  );
  const rowStyle = [
    styles.row,
    { width, justifyContent: isCenter ? 'center' : 'flex-start' } as const,
    isAdded && styles.added,
  ];
  if (!onPress && !isRemovable) return <View style={rowStyle}>{row}</View>;
  // The label joins the parts that are present, so missing ones leave no stray commas: the name
  // "Etude" with the body "Grade 3", while playing, is read as "Etude, Grade 3, playing now".
  return (
    <PlainPressable
      role={onPress ? 'button' : 'group'}
      aria-label={[name, composer, body, footer, isPlaying && 'playing now', isAdded && 'added']
        .filter(Boolean)
        .join(', ')}
      disabled={isAdded}
      onPress={onPress}
      style={rowStyle}
    >
      {row}
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    paddingVertical: Space.XXS,
    gap: Space.M,
  },
  added: { opacity: 0.4 },
  texts: { flexShrink: 1, flexGrow: 1 },
  composer: { marginTop: Space.XXXS },
  footer: { flexDirection: 'row', alignItems: 'center', gap: Space.XXS, marginTop: Space.S },
});
