import { goTo } from '@/base/navigation/navigate';
import { useFlattenPages } from '@/data/cache/flattenPages';
import { isPrivateWork } from '@/data/works/contract/privateWorks';
import { formatWorksCount, WorkType } from '@/data/works/contract/WorkType';
import { useUserSongsQuery } from '@/data/works/userSongs';
import { Space, type SpaceSize } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { ProfileModule } from '@/ui/layout/ProfileModule';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { SongCard } from '@/ui/songs/SongCard';

interface Props {
  userId: string;
  isMe?: boolean;
  padding?: SpaceSize;
}

export function WorksModule({ userId, isMe = false, padding = 'M' }: Props) {
  const query = useUserSongsQuery({ args: { lookupType: 'playCount', userId } });
  const works = useFlattenPages(query.data);
  const pieces = formatWorksCount(works, WorkType.Music);
  const techniques = formatWorksCount(works, WorkType.Technique);
  const counts = [pieces.description, ...(techniques.count > 0 ? [techniques.description] : [])];
  const openLibrary = () => goTo('WorksList', { userId });
  if (query.isLoadingError) {
    return <ReadFailed onRetry={() => query.refetch()} />;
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
