/*
 * Lists the studios a user played in on a single day. The practice log is loaded for the user,
 * grouped by `getStudioPlayedSections`, and the entry for the day in the route is picked from its
 * calendar.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RootParams } from '@/base/navigation/RootParams';
import { URL_APPEAL } from '@/base/pages';
import { DIM_HEIGHT } from '@/base/screen';
import { useStudiosPlayed } from '@/data/progress/practiceLog';
import { StudioListItem } from '@/features/progress/public/StudioListItem';
import { formatDateUTC } from '@/format/dates';
import { getStudioPlayedSections } from '@/format/studioWeeks';
import { Space } from '@/theme/Space';
import { NAV_TOP_HEIGHT } from '@/ui/layout/barHeights';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { handleHref } from '@/ui/texts/handleHref';

export function StudiosPlayedOnDayScreen() {
  const { params } = useRoute<RouteProp<RootParams, 'StudiosPlayedOnDay'>>();
  // The request names only the user; the day is selected afterwards on the device.
  const query = useStudiosPlayed({ args: { uid: params.userId } });
  const { data: rows, onRetry } = usePagedList(query);
  // A day without an entry gives undefined, not an empty array, and the optional chain then skips
  // the reversal too. `toReversed` returns a copy, so the grouped data keeps its order.
  const studios = useMemo(
    () => getStudioPlayedSections(rows, params).calendarMarked[params.day]?.studios.toReversed(),
    [rows, params],
  );
  // `isEnded` becomes true once the first load has settled, whether it succeeded or failed. The
  // retry handler is passed only while there are no studios for the day, so it is withheld once
  // there are rows to show.
  return (
    <OKA.Screen backgroundColor="Paper">
      <OKA.GradientPaper height={DIM_HEIGHT / 4 + NAV_TOP_HEIGHT} />
      <OKA.NavTop
        noScroll
        withHeader
        title={formatDateUTC(params.day)}
        rightAccessory={<OKA.Svg icon="Flag" aria-label="Appeal" onPress={() => handleHref(URL_APPEAL)} />}
      />
      <OKA.List
        data={studios}
        isEnded={!query.isPending}
        onRetry={studios ? undefined : onRetry}
        emptyTitle="No studios on this day"
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <View style={styles.sides}>
            <StudioListItem.Weekly showTime studio={item} owner={params} />
          </View>
        )}
        ListHeaderComponent={<OKA.Space.S />}
        ItemSeparatorComponent={OKA.Space.XS}
      />
    </OKA.Screen>
  );
}

const styles = StyleSheet.create({ sides: { paddingHorizontal: Space.M } });
