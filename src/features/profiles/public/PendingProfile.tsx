import { StyleSheet, View } from 'react-native';
import { isMissing } from '@/platform/ServiceError';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Gone } from '@/ui/layout/Gone';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { Skeleton } from '@/ui/pictures/Skeleton';

interface Props {
  query: { isError: boolean; error: unknown; refetch: () => unknown };
  isDark?: boolean;
}

/** Shown by a profile sheet until the user's record has been read. */
export const PendingProfile = ({ query, isDark }: Props) => (
  <View style={[styles.panel, { backgroundColor: Colors[isDark ? 'Cosmic' : 'Paper'] }]}>
    {!query.isError ? (
      <Skeleton height={260} colorMode={isDark ? 'dark' : 'light'} />
    ) : isMissing(query.error) ? (
      <Gone what="profile" isDark={isDark} />
    ) : (
      <ReadFailed isDark={isDark} onRetry={() => query.refetch()} />
    )}
  </View>
);

const styles = StyleSheet.create({
  panel: { padding: Space.M, borderTopLeftRadius: Radius.L, borderTopRightRadius: Radius.L },
});
