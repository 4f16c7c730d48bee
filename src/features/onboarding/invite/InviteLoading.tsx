import { StyleSheet, View } from 'react-native';
import { Radius } from '@/theme/Radius';
import { Width } from '@/theme/Width';
import { Skeleton } from '@/ui/pictures/Skeleton';

export const InviteLoading = () => (
  <>
    <Skeleton />
    <View style={styles.circle}>
      <Skeleton width={Width.ImageXL} height={Width.ImageXL} />
    </View>
    <Skeleton />
    <Skeleton />
  </>
);

const styles = StyleSheet.create({ circle: { borderRadius: Radius.Round, overflow: 'hidden' } });
