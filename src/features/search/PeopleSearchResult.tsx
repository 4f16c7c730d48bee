import { memo } from 'react';
import { OKA } from '@/ui/OKA';
import { getDisplayName } from '@/ui/people/UserName';
import type { UserSummary } from '@/ui/people/UserSummary';
import type { SearchResultProps } from './SearchItem';
import { SearchResultRow } from './SearchResultRow';

export const PeopleSearchResult = memo(function PeopleSearchResult({
  item,
  onPress,
}: SearchResultProps<UserSummary & { username?: string }>) {
  return (
    <SearchResultRow label={getDisplayName(item)} disabled={item.isRedacted} onPress={() => onPress(item)}>
      <OKA.User cancelNav size="M" user={item} footer={item.username && `@${item.username}`} />
    </SearchResultRow>
  );
});
