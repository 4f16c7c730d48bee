/*
 * Placeholder shapes for an invite that is still loading: a bar, a round picture and two more
 * bars.
 */
import { StyleSheet, View } from 'react-native';
import { Skeleton } from '@/ui/pictures/Skeleton';
import { Radius } from '@/ui/theme/Radius';
import { Width } from '@/ui/theme/Width';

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

/**
 * The radius alone wouldn't cut the square skeleton inside; `overflow` clips it to a circle.
 */
const styles = StyleSheet.create({ circle: { borderRadius: Radius.Round, overflow: 'hidden' } });
