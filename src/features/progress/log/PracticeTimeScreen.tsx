import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { useMe } from '@/data/users/MeContext';
import { StudioListItem } from '@/features/progress/public/StudioListItem';
import { Space } from '@/theme/Space';
import { useScrolledPast } from '@/ui/layout/useScrolledPast';
import { OKA } from '@/ui/OKA';
import { getToday } from './practiceDays';
import { StudioListHeader } from './StudioListHeader';
import { usePracticeLog } from './usePracticeLog';
import { WeekGraph } from './WeekGraph';

export function PracticeTimeScreen() {
  const { uid, timeZone, defaultTimeZone } = useMe().me;
  const log = usePracticeLog({ uid, timeZone, defaultTimeZone });
  const { isPast, handleScroll } = useScrolledPast(Space.XXL);
  const { sectionsPlayed, isEnded, onEndReached, onRetry, isLoading } = log;
  return (
    <OKA.Screen backgroundColor="Paper">
      <OKA.NavTop title="Practice time" isSmall={isPast} backgroundColor="White" />
      <OKA.SectionList
        withNavPadding
        sections={sectionsPlayed}
        isEnded={isEnded}
        onEndReached={onEndReached}
        onRetry={onRetry}
        onScroll={handleScroll}
        ListHeaderComponent={
          isLoading && onRetry ? null : <WeekGraph log={log} today={getToday({ timeZone })} />
        }
        renderSectionHeader={({ section }) => (
          <StudioListHeader.Time
            section={section}
            onNav={() => goTo('CreateStudio', { onboardFirstStudio: false })}
          />
        )}
        renderItem={({ item }) => (
          <View style={styles.sides}>
            <StudioListItem.Time studio={item} />
          </View>
        )}
        ItemSeparatorComponent={OKA.Space.XS}
        renderSectionFooter={() => <OKA.Space.S />}
      />
    </OKA.Screen>
  );
}

const styles = StyleSheet.create({ sides: { paddingHorizontal: Space.M } });
