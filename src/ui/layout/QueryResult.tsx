import type { ReactNode } from 'react';
import { LoadingList } from '@/ui/lists/LoadingList';
import { OKAButton } from '@/ui/OKAButton';
import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';
import { LayoutFlex } from './LayoutFlex';
import { LayoutPage } from './LayoutPage';

interface Query {
  isPending: boolean;
  isError: boolean;
  data?: unknown;
  refetch: () => Promise<unknown>;
}

interface Props {
  queries?: readonly Query[];
  /** Instead of grey rows. */
  loading?: ReactNode;
  errorMessage?: string;
  /** Below the button "Retry". */
  errorContent?: ReactNode;
  isDark?: boolean;
  children?: ReactNode;
}

/** What was read before still shows when reading it again fails. */
const hasFailed = ({ isError, data }: Query) => isError && data === undefined;

/** Shows a screen once everything it needs has been read. */
export function QueryResult({
  queries = [],
  loading,
  errorMessage = 'An error occurred fetching data required for this view.',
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
      <LayoutFlex full align>
        <OKAText.H4 center color={isDark ? 'White' : 'Carbon'}>
          {errorMessage}
        </OKAText.H4>
        <OKASpacer.L />
        <OKAButton.Primary
          isSmall
          isDark={isDark}
          buttonStyle={{ alignSelf: 'center' }}
          onPress={() => Promise.all(failed.map(({ refetch }) => refetch()))}
        >
          Retry
        </OKAButton.Primary>
        <OKASpacer.L />
        {errorContent}
      </LayoutFlex>
    </LayoutPage>
  );
}
