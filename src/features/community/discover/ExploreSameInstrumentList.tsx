import { formatLevel } from '@/data/progress/contract/levels';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { useMe } from '@/data/users/MeContext';
import { useUsersWithInstrumentQuery } from '@/data/users/userLists';
import { usePagedList } from '@/ui/lists/usePagedList';
import { PeoplePreviewCard } from './PeoplePreviewCard';
import { PeopleRow } from './PeopleRow';
import { usePeople } from './usePeople';

export function ExploreSameInstrumentList() {
  const [instrument = 'music'] = useMe().me.studioMedia;
  const list = usePagedList(useUsersWithInstrumentQuery({ args: { instrument } }));
  const people = usePeople(list.data);
  if (list.isEnded && !list.onRetry && people.length === 0) return null;
  return <PeopleRow {...list} data={people} renderItem={renderPerson} />;
}

const renderPerson = ({ item }: { item: PublicUser }) => (
  <PeoplePreviewCard user={item} footer={`LEVEL ${formatLevel(item.xpCount ?? 0).levelCount}`} />
);
