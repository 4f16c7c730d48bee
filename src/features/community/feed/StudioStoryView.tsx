import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LiveNowStudio } from '@/data/studios/contract/LiveNowStudio';
import { useLiveNow } from '@/data/studios/liveNow';
import { Space } from '@/theme/Space';
import { SectionHeader } from '@/ui/layout/SectionHeader';
import { CardRow } from '@/ui/lists/CardRow';
import { usePagedList } from '@/ui/lists/usePagedList';

interface Props {
  category: string;
  renderItem: (entry: { item: LiveNowStudio }) => ReactElement;
}

export function StudioStoryView({ category, renderItem }: Props) {
  const studios = usePagedList(useLiveNow({ args: { category } }));
  if (studios.data.length === 0) return null;
  return (
    <View style={styles.section}>
      <SectionHeader label="Now active" paddingBottom="XS" />
      <CardRow {...studios} keyExtractor={({ id }) => id} renderItem={renderItem} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingBottom: Space.M },
});
