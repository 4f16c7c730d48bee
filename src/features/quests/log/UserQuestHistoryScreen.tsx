import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import type { RootParams } from '@/base/navigation/RootParams';
import type { QuestHistoryItem } from '@/data/quests/contract/Quest';
import { useQuestUserHistoryQuery } from '@/data/quests/questLists';
import { useMe } from '@/data/users/MeContext';
import { QUEST_OUTCOMES } from '@/features/quests/questOutcomes';
import { formatDateYear } from '@/format/dates';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { NavListScreen } from '@/ui/lists/NavListScreen';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';

export function UserQuestHistoryScreen() {
  const { params } = useRoute<RouteProp<RootParams, 'UserQuestHistory'>>();
  const { uid } = useMe().me;
  const query = useQuestUserHistoryQuery({
    userId: params?.userId ?? uid,
    options: { refetchOnMount: 'always' },
  });
  return (
    <NavListScreen
      {...usePagedList(query)}
      title="Quest Log"
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <LogRow item={item} />}
      ItemSeparatorComponent={OKA.Space.M}
      refreshing={query.isRefetching}
      onRefresh={() => void query.refetch()}
      loadingAnimation={query.isPending && <OKA.Loading />}
      ListEmptyComponent={null}
    />
  );
}

function LogRow({ item: { id, quest, endReason, timeEnded } }: { item: QuestHistoryItem }) {
  const outcome = QUEST_OUTCOMES[endReason ?? ''];
  const word = outcome?.word ?? (endReason ? 'Ended' : 'Ongoing');
  const date = timeEnded && formatDateYear(new Date(timeEnded));
  return (
    <PlainPressable
      aria-label={[quest.name, word, date].filter(Boolean).join(', ')}
      onPress={() => goTo('QuestDetails', { teamId: id, showErrorToast: false })}
      style={styles.row}
    >
      <OKA.Image asset={{ uri: quest.imageUrl }} width={Width.ImageM} height={Width.ImageM} />
      <View style={styles.texts}>
        <OKA.Text.H4>{quest.name}</OKA.Text.H4>
        <View style={styles.outcome}>
          <OKA.Text.Desc1 bold color={outcome?.color ?? 'Pebble'}>
            {word}
          </OKA.Text.Desc1>
          {date && <OKA.Text.Desc1 color="Stone">{date}</OKA.Text.Desc1>}
        </View>
      </View>
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Space.S },
  texts: { flex: 1, gap: Space.XXS },
  outcome: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Space.S },
});
