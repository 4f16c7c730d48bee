import { useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { DIM_WIDTH } from '@/base/screen';
import { MAX_RECORDING_DURATION } from '@/data/studios/contract/studioLimits';
import type { Recording } from '@/data/works/contract/Recording';
import { invalidateStudioRecordings, useRecordingsByStudioQuery } from '@/data/works/recordings';
import { RecordingListItem } from '@/features/works/public/RecordingListItem';
import { Space } from '@/theme/Space';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { RecordingButton } from './RecordingButton';

/** With no more clips than this, there is room for an explanation below them. */
const FEW = 2;

interface Props {
  studioId: string;
  onRecord: () => void;
  onPlayRecording: (recording: Recording) => void;
  /** Shown below the explanation while there are no clips. */
  children: ReactNode;
}

export function RecordingList({ studioId, onRecord, onPlayRecording, children }: Props) {
  const queryClient = useQueryClient();
  const query = useRecordingsByStudioQuery({ args: { studioId } });
  const list = usePagedList(query);
  const count = list.data.length;
  const refresh = useEffectEvent(() => void query.refetch());
  useEffect(() => {
    refresh();
    return () => invalidateStudioRecordings(queryClient, studioId);
  }, [queryClient, studioId]);

  return (
    <>
      <View style={styles.heading}>
        <OKA.Text.H3 shrink white>
          Audio clips
        </OKA.Text.H3>
        {count > 0 && <RecordingButton onPress={onRecord} />}
      </View>
      <OKA.List
        {...list}
        isDark
        height="auto"
        style={styles.list}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <RecordingListItem
            isDark
            width={DIM_WIDTH - 2 * Space.M}
            recording={item}
            onPress={() => onPlayRecording(item)}
          />
        )}
        ItemSeparatorComponent={OKA.Space.XS}
        refreshing={query.isRefetching}
        onRefresh={() => query.refetch()}
        ListEmptyComponent={
          <View style={styles.text}>
            <OKA.Text.Body2 color="Gravity">
              {`Record yourself playing a piece or technique to keep track of your progress over time. Clips can be up to ${MAX_RECORDING_DURATION} seconds long.`}
            </OKA.Text.Body2>
            {children}
          </View>
        }
        ListFooterComponent={
          count > 0 && count <= FEW ? (
            <View style={styles.text}>
              <OKA.Text.Body2 color="Gravity">
                Clips recorded during this studio will appear here. They can be edited and played at the end
                of your studio.
              </OKA.Text.Body2>
            </View>
          ) : undefined
        }
      />
    </>
  );
}

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Space.S,
    paddingHorizontal: Space.M,
    paddingBottom: Space.S,
  },
  list: { flex: 1 },
  text: { paddingHorizontal: Space.M, paddingVertical: Space.S, gap: Space.L },
});
