import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainNav } from '@/app/common/MainNav';
import { ExploreQuestsList } from '@/quests/public/ExploreQuestsList';
import { NotBuiltText } from '@/ui/notices/NotBuiltText';
import { OKA } from '@/ui/OKA';
import { Space } from '@/ui/theme/Space';
import { SearchContent } from '../public/SearchContent';

/** The tab in which new people, groups and works are found. */
export function ExploreScreen() {
  const [isSearching, setIsSearching] = useState(false);
  if (isSearching) return <SearchContent searchType="people" onCancel={() => setIsSearching(false)} />;
  return (
    <OKA.Page>
      <MainNav
        title="Discover"
        backgroundColor="White"
        icon="Search_Default"
        onPress={() => setIsSearching(true)}
      />
      <OKA.Scroll contentContainerStyle={styles.content}>
        <View style={styles.heading}>
          <OKA.Text.H3>Take on a new Quest</OKA.Text.H3>
        </View>
        <ExploreQuestsList />
        <View style={styles.notBuilt}>
          <NotBuiltText name="Discover" />
        </View>
      </OKA.Scroll>
    </OKA.Page>
  );
}

const styles = StyleSheet.create({
  content: { gap: Space.M, paddingVertical: Space.M },
  heading: { paddingHorizontal: Space.M },
  notBuilt: { alignItems: 'center', padding: Space.L },
});
