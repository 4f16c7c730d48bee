import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { goToTab } from '@/base/navigation/navigate';
import { useStudiosListenedQuery } from '@/data/progress/practiceLog';
import { useMe } from '@/data/users/MeContext';
import { StudioListItem } from '@/features/progress/public/StudioListItem';
import { getStudioSections } from '@/format/studioWeeks';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { useScrolledPast } from '@/ui/layout/useScrolledPast';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { StudioListHeader } from './StudioListHeader';

const openLive = () => goToTab('Live');

export function StudiosVisitedScreen() {
  const { uid, timeZone, defaultTimeZone } = useMe().me;
  const { data: rows, ...pages } = usePagedList(useStudiosListenedQuery({ args: { meUid: uid } }));
  const sections = useMemo(
    () => getStudioSections(rows, true, { timeZone, defaultTimeZone }),
    [rows, timeZone, defaultTimeZone],
  );
  const { isPast, handleScroll } = useScrolledPast(Space.XXL);
  return (
    <OKA.Screen backgroundColor="Paper">
      <OKA.NavTop title="Studios joined" isSmall={isPast} backgroundColor="White" />
      <OKA.SectionList
        withNavPadding
        sections={sections}
        {...pages}
        onScroll={handleScroll}
        ListHeaderComponent={
          <View style={styles.head}>
            <OKA.Text.H1>Listen sessions</OKA.Text.H1>
          </View>
        }
        ListEmptyComponent={
          <OKA.ListEmpty
            title="Check out the Live now tab!"
            body="Find awesome musicians, listen to great music, and make new friends."
            buttonText="Explore Live now"
            onPress={openLive}
          />
        }
        renderSectionHeader={({ section }) => <StudioListHeader.Visited section={section} onNav={openLive} />}
        renderItem={({ item }) => (
          <View style={styles.sides}>
            <StudioListItem.Visited studio={item} />
          </View>
        )}
        ItemSeparatorComponent={OKA.Space.XS}
        renderSectionFooter={() => <OKA.Space.S />}
      />
    </OKA.Screen>
  );
}

const styles = StyleSheet.create({
  head: { padding: Space.M, backgroundColor: Colors.White },
  sides: { paddingHorizontal: Space.M },
});
