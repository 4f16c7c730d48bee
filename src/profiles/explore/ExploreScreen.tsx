import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainNav } from '@/app/common/MainNav';
import { NotBuiltText } from '@/ui/notices/NotBuiltText';
import { OKA } from '@/ui/OKA';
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
      <View style={styles.content}>
        <NotBuiltText name="Discover" />
      </View>
    </OKA.Page>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
});
