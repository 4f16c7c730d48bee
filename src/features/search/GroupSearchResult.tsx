import { memo } from 'react';
import { OKA } from '@/ui/OKA';
import { CardGroup, type CardGroupRecord } from '@/ui/people/CardGroup';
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
