import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { DIM_WIDTH } from '@/base/screen';
import type { WorkQuestionItem } from '@/data/works/contract/WorkPostItem';
import { formatPluralString } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

interface Props {
  post: WorkQuestionItem;
  songId: string;
  /** Fills the width of the page. */
  full?: boolean;
  /** For the question's own page: shows the whole text and isn't pressable. */
  hideAnswerCount?: boolean;
}

export function WorkQuestion({ post, songId, full, hideAnswerCount }: Props) {
  const { id, body = '', answerCount, author, timeCreated } = post;
  const answers = answerCount > 0 ? formatPluralString(answerCount, 'response') : 'No responses';
  return (
    <View style={[styles.card, full ? styles.full : styles.inStrip]}>
      {hideAnswerCount ? (
        <OKA.Text.Body2 isMessage numberOfLines={8}>
          {body}
        </OKA.Text.Body2>
      ) : (
        <PlainPressable
          aria-label={`${body}, ${answers}`}
          onPress={() => goTo('WorkQuestion', { postId: id, songId })}
          style={styles.texts}
        >
          <OKA.Text.Body2 isMessage numberOfLines={2}>
            {body}
          </OKA.Text.Body2>
          <OKA.Text.Desc1 color="Pebble">{answers}</OKA.Text.Desc1>
        </PlainPressable>
      )}
      {author && <OKA.User size="XXS" user={author} timeCreated={timeCreated} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: Space.XS,
    padding: Space.S,
    paddingBottom: Space.XS,
    borderWidth: 1,
    borderColor: Colors.Clay,
    borderRadius: Radius.M,
    backgroundColor: Colors.White,
  },
  full: { width: DIM_WIDTH - 2 * Space.M },
  inStrip: { maxWidth: 0.8 * DIM_WIDTH, minHeight: 2 * Space.XXXXL },
  texts: { flex: 1, gap: Space.XS },
});
