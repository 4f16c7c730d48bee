import { memo } from 'react';
import { CardGroup, type CardGroupRecord } from '@/groups/public/CardGroup';
import { OKA } from '@/ui/OKA';
import type { SearchResultProps } from './SearchItem';

export const GroupSearchResult = memo(function GroupSearchResult({
  item,
  onPress,
}: SearchResultProps<CardGroupRecord>) {
  return (
    <CardGroup group={item} width="100%" onNavGroup={() => onPress(item)}>
      <OKA.Svg icon="ChevronRight_S" small color="Gravity" />
    </CardGroup>
  );
});
