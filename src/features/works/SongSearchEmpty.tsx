import { ListEmpty } from '@/ui/lists/ListEmpty';

interface Props {
  search: string;
  /** Whether the catalogue has results, even if the filter hides all of them. */
  hasCatalogue: boolean;
  isDark?: boolean;
}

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
