import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goTo } from '@/base/navigation/navigate';
import { MainNav } from '@/common/MainNav';
import { getInstrumentPlayer, toInstrument } from '@/data/users/contract/instruments';
import { useMe } from '@/data/users/MeContext';
import { ExploreQuestsList } from '@/features/quests/public/ExploreQuestsList';
import { SearchContent } from '@/features/search/public/SearchContent';
import { COVERED_BY_TABS } from '@/ui/layout/COVERED_BY_TABS';
import { NAV_TOP_HEIGHT } from '@/ui/layout/NAV_TOP_HEIGHT';
import { OKA } from '@/ui/OKA';
import { ExploreHeading } from './ExploreHeading';
import { ExplorePiecesList } from './ExplorePiecesList';
import { ExploreSameInstrumentList } from './ExploreSameInstrumentList';

/** The "Discover" tab. */
export function ExploreScreen() {
  const { top } = useSafeAreaInsets();
  const instrument = toInstrument(useMe().me.studioMedia[0]);
  const [isSearching, setSearching] = useState(false);
  if (isSearching) return <SearchContent searchType="people" onCancel={() => setSearching(false)} />;
  return (
    <OKA.Page>
      <MainNav
        title="Discover"
        backgroundColor="White"
        icon="Search_Default"
        onPress={() => setSearching(true)}
      />
      <OKA.Scroll
        height={undefined}
        contentContainerStyle={{ paddingTop: top + NAV_TOP_HEIGHT, paddingBottom: COVERED_BY_TABS }}
      >
        <ExploreHeading title="Take on a new Quest" />
        <ExploreQuestsList />
        <ExploreHeading
          title={`Meet other ${getInstrumentPlayer({ instrument, plural: true })}`}
          onPressAll={() => goTo('ExplorePeople')}
        />
        <ExploreSameInstrumentList />
        <ExploreHeading title="Popular pieces" onPressAll={() => goTo('ExploreWorks')} />
        <ExplorePiecesList />
      </OKA.Scroll>
    </OKA.Page>
  );
}
