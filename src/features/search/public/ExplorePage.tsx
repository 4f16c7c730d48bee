import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SearchType } from '@/features/search/SearchItem';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { SearchContent } from './SearchContent';

interface Props {
  title: string;
  searchType: SearchType;
  /** Shown beside the search button. */
  control: ReactNode;
  children: ReactNode;
}

/** A page for discovering things of one kind, with a search for them. */
export function ExplorePage({ title, searchType, control, children }: Props) {
  const [isSearching, setSearching] = useState(false);
  return (
    <OKA.Screen>
      <OKA.NavTop isSmall noScroll title={title} backgroundColor="White" />
      {isSearching ? (
        <SearchContent isBelowBar hideFilter searchType={searchType} onCancel={() => setSearching(false)} />
      ) : (
        <>
          <View style={styles.controls}>
            <PlainPressable
              aria-label={`Search ${searchType}`}
              onPress={() => setSearching(true)}
              style={styles.search}
            >
              <OKA.Svg icon="Search_S" small />
            </PlainPressable>
            {control}
          </View>
          {children}
        </>
      )}
    </OKA.Screen>
  );
}

const styles = StyleSheet.create({
  controls: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: Space.M,
    paddingVertical: Space.S,
  },
  search: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 3 * Space.S,
    paddingHorizontal: Space.S,
    borderRadius: Radius.Round,
    backgroundColor: Colors.Paper,
  },
});
