import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { Work } from '@/data/works/contract/SongRecord';
import { WorkQuestionList } from '@/features/works/community/WorkQuestionList';
import { formatNumberToStringRounded } from '@/format/numbers';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { reportFromWork } from './reportFromWork';

/** The top of a work's page, above the posts or the activity. */
export const WorkInfo = ({ work }: { work: Work }) => (
  <View style={styles.column}>
    {work.facts.length > 0 && <Trivia work={work} />}
    {work.playerCount > 1 && (
      <OKA.Box
        row
        center
        padding="XS"
        paddingLeft="M"
        gap="XS"
        onPress={() => goTo('WorkLeaders', { songId: work.id })}
        style={styles.players}
      >
        <OKA.Svg icon="Trophy_S" small />
        <OKA.Text.Body2 bold>{`${formatNumberToStringRounded(work.playerCount)} players`}</OKA.Text.Body2>
        <OKA.Svg icon="ChevronRight_S" small />
      </OKA.Box>
    )}
    <OKA.Line />
    <WorkQuestionList work={work} />
    <OKA.Line />
  </View>
);

/** Shows a random fact, which stays the same until the next visit. */
function Trivia({ work: { id, facts } }: { work: Work }) {
  const [draw] = useState(Math.random);
  const [isSheetOpen, setSheetOpen] = useState(false);
  return (
    <View style={styles.trivia}>
      <View style={styles.heading}>
        <OKA.Text.H4>Did You Know?</OKA.Text.H4>
        <OKA.Svg
          icon="DotsHorizontal_S"
          small
          aria-label="About this trivia"
          onPress={() => setSheetOpen(true)}
        />
      </View>
      <OKA.Text.Body2>{facts[Math.floor(draw * facts.length)]}</OKA.Text.Body2>
      <OKA.Sheet.Action
        modalVisible={isSheetOpen}
        setModalVisible={setSheetOpen}
        title="Music trivia on Virel"
        body="Learn fun facts about the works that you’ve been practicing and performing! Our music trivia is AI-generated and could have errors—please report them so we can fix. "
        numberOfLines={4}
        actionItems={[
          {
            label: 'Report',
            icon: 'Flag',
            onPress: () => {
              setSheetOpen(false);
              reportFromWork('trivia', id);
            },
          },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: Space.M, paddingTop: Space.M },
  trivia: { gap: Space.XS, paddingHorizontal: Space.M },
  /** Above the text, for the icon's touch area. */
  heading: { zIndex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  players: { alignSelf: 'flex-start' },
});
