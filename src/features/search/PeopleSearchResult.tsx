import { memo } from 'react';
import { OKA } from '@/ui/OKA';
import { describeUser } from '@/ui/people/UserName';
import type { UserSummary } from '@/ui/people/UserSummary';
import type { SearchResultProps } from './SearchItem';
import { SearchResultRow } from './SearchResultRow';

export const PeopleSearchResult = memo(function PeopleSearchResult({
  item,
  onPress,
}: SearchResultProps<UserSummary & { username?: string }>) {
  return (
    <SearchResultRow
      label={describeUser(item, item.username && `@${item.username}`)}
      disabled={item.isRedacted}
      onPress={() => onPress(item)}
    >
      <OKA.User cancelNav size="M" user={item} footer={item.username && `@${item.username}`} />
    </SearchResultRow>
  );
});
