import { OKA } from '@/ui/OKA';

interface Props {
  search: string;
  /** Whether the catalogue has results, even if the filter hides all of them. */
  hasCatalogue: boolean;
  isDark?: boolean;
}

export function SongSearchEmpty({ search, hasCatalogue, isDark }: Props) {
  if (!search) {
    return <OKA.ListEmpty title="Nothing here yet" body="Search for something to play" isDark={isDark} />;
  }
  if (hasCatalogue) return null;
  return (
    <OKA.ListEmpty
      title={`No results for '${search}'`}
      body="Try searching for a different term"
      isDark={isDark}
    />
  );
}
