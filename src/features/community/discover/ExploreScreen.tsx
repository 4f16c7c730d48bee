import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goTo } from '@/base/navigation/navigate';
import { MainNav } from '@/common/MainNav';
import { formatLevel } from '@/data/progress/contract/levels';
import { getInstrumentPlayer, toInstrument } from '@/data/users/contract/instruments';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { useMe } from '@/data/users/MeContext';
import { useUsersWithInstrumentQuery } from '@/data/users/userLists';
import type { Work } from '@/data/works/contract/SongRecord';
import { WorkType } from '@/data/works/contract/WorkType';
import { useWorksExploreInfiniteQuery } from '@/data/works/works';
import { ExploreQuestsList } from '@/features/quests/public/ExploreQuestsList';
import { SearchContent } from '@/features/search/public/SearchContent';
import { WorkPreviewCard } from '@/features/works/public/WorkPreviewCard';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { COVERED_BY_TABS, NAV_TOP_HEIGHT } from '@/ui/layout/barHeights';
import { CardRow } from '@/ui/lists/CardRow';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { ExploreHeading } from './ExploreHeading';
import { PeoplePreviewCard, PeopleRow } from './PeoplePreviewCard';
import { usePeople } from './usePeople';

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

function ExploreSameInstrumentList() {
  const [instrument = 'music'] = useMe().me.studioMedia;
  const list = usePagedList(useUsersWithInstrumentQuery({ args: { instrument } }));
  const people = usePeople(list.data);
  if (list.isEnded && !list.onRetry && people.length === 0) return null;
  return <PeopleRow {...list} data={people} renderItem={renderPerson} />;
}

const renderPerson = ({ item }: { item: PublicUser }) => (
  <PeoplePreviewCard user={item} footer={`LEVEL ${formatLevel(item.xpCount ?? 0).levelCount}`} />
);

function ExplorePiecesList() {
  const { data, isPending, isLoadingError, refetch } = useWorksExploreInfiniteQuery({
    args: { lookupType: 'popular', workType: WorkType.Music },
  });
  return (
    <CardRow
      gap="S"
      inSight={2}
      usualHeight={116}
      data={data?.pages[0]?.data ?? []}
      isEnded={!isPending}
      onRetry={isLoadingError ? () => refetch() : undefined}
      keyExtractor={({ id }) => id}
      renderItem={renderWork}
    />
  );
}

const renderWork = ({ item }: { item: Work }) => (
  <WorkPreviewCard work={item} width={Width.Screen - Space.XXXL} />
);
