import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { TabName } from '@/app/base/navigation/RootParams';
import { MainNav } from '@/app/common/MainNav';
import { useMe } from '@/data/me/MeContext';
import { NotBuiltText } from '@/ui/NotBuiltText';

/** A tab whose content comes with a later version. */
export function NotBuiltTab() {
  const { name } = useRoute();
  const { me } = useMe();
  const titles: Record<Exclude<TabName, 'Live'>, string> = {
    Dashboard: me.name,
    Activity: 'Community',
    Explore: 'Discover',
  };
  const title = titles[name as keyof typeof titles];
  return (
    <View style={styles.page}>
      <MainNav title={title} backgroundColor="White" />
      <NotBuiltText name={title} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, backgroundColor: 'white' },
});
