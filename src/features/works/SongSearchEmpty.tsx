import { ListEmpty } from '@/ui/lists/ListEmpty';

interface Props {
  search: string;
  /** The catalogue has found something, though only of another type. */
  hasCatalogue: boolean;
  isDark?: boolean;
}

/** Stands in the song picker's list when it offers nothing. */
export function SongSearchEmpty({ search, hasCatalogue, isDark }: Props) {
  if (!search) {
    return <ListEmpty title="Nothing here yet" body="Search for something to play" isDark={isDark} />;
  }
  if (hasCatalogue) return null;
  return (
    <ListEmpty
      title={`No results for '${search}'`}
      body="Try searching for a different term"
      isDark={isDark}
    />
  );
}
