import type { ReactNode } from 'react';
import { isMissing } from '@/platform/ServiceError';
import { LoadingList } from '@/ui/lists/LoadingList';
import { Gone } from './Gone';
import { LayoutPage } from './LayoutPage';
import { ReadFailed } from './ReadFailed';

interface Query {
  isPending: boolean;
  isError: boolean;
  error?: Error | null;
  data?: unknown;
  refetch: () => Promise<unknown>;
}

interface Props {
  queries?: readonly Query[];
  /** Replaces the grey placeholder rows. */
  loading?: ReactNode;
  /** What the queries read, such as "group". If it doesn't exist, the page says so instead of offering "Retry". */
  what?: string;
  errorMessage?: string;
  /** Shown below the "Retry" button. */
  errorContent?: ReactNode;
  isDark?: boolean;
  children?: ReactNode;
}

/** When a refetch fails, the data loaded earlier stays on screen. */
const hasFailed = ({ isError, data }: Query) => isError && data === undefined;

/** Renders its children once all queries have data. */
export function QueryResult({
  queries = [],
  loading,
  what,
  errorMessage,
  errorContent,
  isDark,
  children,
}: Props) {
  if (queries.some(({ isPending }) => isPending)) {
    return loading ?? <LoadingList count={10} width="100%" colorMode={isDark ? 'dark' : 'light'} />;
  }
  const failed = queries.filter(hasFailed);
  if (failed.length === 0) return children;

  return (
    <LayoutPage center padding="M" backgroundColor={isDark ? 'DeepSpace' : 'White'}>
      {what && failed.some(({ error }) => isMissing(error)) ? (
        <Gone what={what} isDark={isDark} />
      ) : (
        <ReadFailed
          message={errorMessage}
          isDark={isDark}
          onRetry={() => Promise.all(failed.map(({ refetch }) => refetch()))}
        >
          {errorContent}
        </ReadFailed>
      )}
    </LayoutPage>
  );
}
