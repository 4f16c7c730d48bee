import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { LoadingList } from '@/ui/lists/LoadingList';
import { Skeleton } from '@/ui/pictures/Skeleton';

/** Placeholder until the studio's record and voice token have loaded. */
export const LoadingPerformance = () => (
  <SafeAreaView style={styles.page}>
    <Skeleton colorMode="dark" height={Space.XXL} />
    <Skeleton colorMode="dark" height={250} />
    <View style={styles.rows}>
      <LoadingList colorMode="dark" count={5} height={50} />
    </View>
  </SafeAreaView>
);

const styles = StyleSheet.create({
  page: { flex: 1, gap: Space.XL, backgroundColor: Colors.DeepSpace },
  rows: { alignSelf: 'stretch' },
});
