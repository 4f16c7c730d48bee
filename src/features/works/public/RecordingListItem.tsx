/*
 * Shows a clip as a pressable row with a picture, a title and a line of facts. In the list of a
 * single work the passage takes the place of the work's name, and the note is added. The same
 * texts, joined in order, make up the row's accessibility label.
 */
import { StyleSheet, View } from 'react-native';
import { DIM_WIDTH } from '@/base/screen';
import type { Recording } from '@/data/works/contract/Recording';
import { formatTimePassed } from '@/format/dates';
import { formatCamel } from '@/format/names';
import { TEXTURE } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space, type SpaceSize } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { useTimeText } from '@/ui/dates/useTimeText';
import { OKA } from '@/ui/OKA';

interface Props {
  recording: Recording;
  onPress: () => void;
  /** For lists of a single work: shows the passage and the note instead. */
  hideSongName?: boolean;
  isDark?: boolean;
  disableNav?: boolean;
  /** Width of the screen or area that contains the row. */
  width?: number;
  /**
   * Also widens the row by the same amount on both sides, so the content stays `width` less three
   * M spaces wide whatever the padding is.
   */
  padding?: SpaceSize;
}

export function RecordingListItem({
  recording,
  onPress,
  hideSongName,
  isDark,
  disableNav,
  width = DIM_WIDTH,
  padding = 'S',
}: Props) {
  const { songId, songName, passage, note, timeCreated, duration = 0 } = recording;
  const title = hideSongName ? formatCamel(passage) : songName;
  // Kept apart from `title`, whose emptiness still decides the soft colour of the prompt.
  const shownTitle = title || (hideSongName ? 'Add passage' : 'Add clip title');
  const age = useTimeText((now) => formatTimePassed(timeCreated, 'ago', now));
  // A length of 95.6 shows as "96s" and a missing one as "0s".
  const facts = `${age} • ${Math.round(duration)}s`;
  const soft = isDark ? 'Gravity' : 'Pebble';
  return (
    <OKA.Box
      row
      center
      padding={padding}
      gap="S"
      borderRadius="M"
      backgroundColor={isDark ? 'Cosmic' : 'White'}
      aria-label={[shownTitle, hideSongName && note, facts].filter(Boolean).join(', ')}
      onPress={onPress}
      style={[styles.row, { width: width - 3 * Space.M + 2 * Space[padding] }]}
    >
      <OKA.Image
        asset={{ uri: songId ? TEXTURE.RECORD : TEXTURE.UNKNOWN }}
        width={Width.ImageM}
        height={Width.ImageM}
        borderRadius={Radius.S}
        cover
      />
      <View style={styles.texts}>
        <OKA.Text.Body2 bold white={isDark} color={title ? undefined : soft} numberOfLines={2}>
          {shownTitle}
        </OKA.Text.Body2>
        {hideSongName && note ? (
          <OKA.Text.Desc1 color={soft} numberOfLines={1}>
            {note}
          </OKA.Text.Desc1>
        ) : null}
        <OKA.Text.Desc1 color={soft}>{facts}</OKA.Text.Desc1>
      </View>
      {!disableNav && <OKA.Svg icon="ChevronRight_S" small color={soft} />}
    </OKA.Box>
  );
}

/**
 * The cap keeps a row in a narrower parent from running over its edges, since the computed width
 * may exceed it.
 */
const styles = StyleSheet.create({
  row: { maxWidth: '100%', alignSelf: 'center' },
  texts: { flex: 1, gap: Space.XXXS },
});
