import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Space } from '@/theme/Space';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { LoadingList } from '@/ui/lists/LoadingList';

interface Query {
  isLoading: boolean;
  isError: boolean;
  data?: unknown;
  refetch: () => Promise<unknown>;
}

/** Handles loading and errors for the content of a sheet. */
export function StudioSheetResult({ queries, children }: { queries: readonly Query[]; children: ReactNode }) {
  const failed = queries.filter(({ isError, data }) => isError && data === undefined);
  if (failed.length > 0) {
    return <ReadFailed isDark onRetry={() => Promise.all(failed.map(({ refetch }) => refetch()))} />;
  }
  if (!queries.some(({ isLoading }) => isLoading)) return children;
  return (
    <View style={styles.loading}>
      <LoadingList colorMode="dark" count={5} height={50} width="100%" />
    </View>
  );
}

const styles = StyleSheet.create({ loading: { paddingHorizontal: Space.M } });
