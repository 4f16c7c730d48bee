import { memo } from 'react';
import { isPrivateWork } from '@/data/works/contract/isPrivateWork';
import { SongCardSearch } from '@/ui/songs/SongCardSearch';
import type { SearchResultProps } from './SearchItem';
import { SearchResultRow } from './SearchResultRow';

interface Work {
  name: string;
  composer?: string;
  imageUrl?: string;
  songType?: number;
  source?: string;
}

export const SongSearchResult = memo(function SongSearchResult({ item, onPress }: SearchResultProps<Work>) {
  const { name, composer, imageUrl, songType = 0 } = item;
  return (
    <SearchResultRow label={[name, composer].filter(Boolean).join(', ')} onPress={() => onPress(item)}>
      <SongCardSearch
        name={name}
        composer={composer}
        imageUrl={imageUrl}
        songType={songType}
        isPrivate={isPrivateWork(item)}
      />
    </SearchResultRow>
  );
});
