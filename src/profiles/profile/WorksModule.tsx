import { goTo } from '@/app/base/navigation/navigate';
import { useFlattenPages } from '@/data/cache/flattenPages';
import { formatWorksCount, WorkType } from '@/data/works/contract/WorkType';
import { useUserSongsQuery } from '@/data/works/userSongs';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { Space, type SpaceSize } from '@/ui/theme/Space';
import { Width } from '@/ui/theme/Width';
import { isPrivateWork } from '@/works/public/isPrivateWork';
import { SongCard } from '@/works/public/SongCard';
import { ProfileModule } from './ProfileModule';

interface Props {
  userId: string;
  isMe?: boolean;
  padding?: SpaceSize;
}

/** The card of a user's works, the most played first. */
export function WorksModule({ userId, isMe = false, padding = 'M' }: Props) {
  const query = useUserSongsQuery({ args: { lookupType: 'playCount', userId } });
  const works = useFlattenPages(query.data);
  const pieces = formatWorksCount(works, WorkType.Music);
  const techniques = formatWorksCount(works, WorkType.Technique);
  const counts = [pieces.description, ...(techniques.count > 0 ? [techniques.description] : [])];
  const openLibrary = () => goTo('WorksList', { userId });
  if (query.isLoadingError) {
    return <ReadFailed message="Unable to load the library." onRetry={() => query.refetch()} />;
  }
  if (!query.data) return null;
  return (
    <ProfileModule
      row
      title="Library"
      body={pieces.count + techniques.count === 0 ? 'None added yet' : `${counts.join(', ')} added`}
      padding={padding}
      onPressAll={isMe || works.length > 0 ? openLibrary : undefined}
      buttonText={isMe ? 'Add a work' : undefined}
      onPressLabel={openLibrary}
      listData={works}
      renderItem={(work) => (
        <SongCard.Search
          key={work.id}
          songType={work.songType}
          name={work.name}
          composer={work.composer}
          imageUrl={work.imageUrl}
          isPrivate={isPrivateWork(work)}
          fontType="Body2"
          width={Width.Screen - 2 * (Space[padding] + Space.M)}
          onPress={() => goTo('Work', { songId: work.id })}
        />
      )}
    />
  );
}
