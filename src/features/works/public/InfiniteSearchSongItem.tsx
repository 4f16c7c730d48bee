/*
 * Draws one work of the song picker as a search card and reports a press on an index hit to the
 * search before passing it on.
 */
import { isPrivateWork } from '@/data/works/contract/isPrivateWork';
import { isSearchResult } from '@/features/search/public/getIDFromSearchItem';
import { useInstantSearch } from '@/features/search/public/InstantSearch';
import { SongCard } from '@/ui/songs/SongCard';
import type { SongItem } from './SongItem';

interface Props {
  item: SongItem;
  isAdded?: boolean;
  isDark?: boolean;
  onPress: (item: SongItem) => unknown;
}

export function InfiniteSearchSongItem({ item, isAdded, isDark, onPress }: Props) {
  const { sendClick } = useInstantSearch();
  const choose = () => {
    // Items from other sources skip the click event, which takes a hit of the index.
    if (isSearchResult(item)) sendClick(item, 'Item Added to Studio');
    // Hands back the handler's result, so that a promise reaches the card.
    return onPress(item);
  };
  return (
    <SongCard.Search
      name={item.name}
      composer={item.composer}
      songType={item.songType}
      imageUrl={item.imageUrl}
      isAdded={isAdded}
      isPrivate={isPrivateWork(item)}
      isDark={isDark}
      onPress={choose}
    />
  );
}
