import type { ComponentProps } from 'react';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import { CardRow } from '@/ui/lists/CardRow';
import { PeoplePreviewCard } from './PeoplePreviewCard';

type Row = ComponentProps<typeof CardRow<PublicUser>>;
type Props = Omit<Row, 'keyExtractor' | 'renderItem'> & Partial<Pick<Row, 'renderItem'>>;

export const PeopleRow = (row: Props) => (
  <CardRow usualHeight={87} renderItem={renderPerson} {...row} keyExtractor={({ uid }) => uid} />
);

const renderPerson = ({ item }: { item: PublicUser }) => <PeoplePreviewCard user={item} />;
