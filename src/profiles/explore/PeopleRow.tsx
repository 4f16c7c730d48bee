import { StyleSheet } from 'react-native';
import type { PublicUser } from '@/data/users/contract/PublicUser';
import type { LayoutListProps } from '@/ui/lists/LayoutList';
import { OKA } from '@/ui/OKA';
import { Space } from '@/ui/theme/Space';
import { PeoplePreviewCard } from './PeoplePreviewCard';

type Props = Pick<LayoutListProps<PublicUser>, 'data' | 'isEnded' | 'onEndReached' | 'onRetry'> &
  Partial<Pick<LayoutListProps<PublicUser>, 'renderItem'>>;

/** People side by side. */
export const PeopleRow = (list: Props) => (
  <OKA.List
    renderItem={renderPerson}
    {...list}
    horizontal
    height="auto"
    keyExtractor={({ uid }) => uid}
    contentContainerStyle={styles.row}
    ListEmptyComponent={<OKA.Space.None />}
  />
);

const renderPerson = ({ item }: { item: PublicUser }) => <PeoplePreviewCard user={item} />;

const styles = StyleSheet.create({ row: { paddingHorizontal: Space.XS } });
