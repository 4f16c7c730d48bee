import type { ComponentProps } from 'react';
import { Space } from '@/theme/Space';
import { QueryResult } from '@/ui/layout/QueryResult';
import { LoadingList } from '@/ui/lists/LoadingList';
import { OKA } from '@/ui/OKA';
import { Skeleton } from '@/ui/pictures/Skeleton';
import { useWorkHeaderSize } from './WorkHeader';

interface Props {
  queries: ComponentProps<typeof QueryResult>['queries'];
  what: string;
  /** Also shows a placeholder for a work's tall header. */
  isTall?: boolean;
}

/** Shown by a work's screens until their queries have loaded. */
export function PendingPage({ queries, what, isTall }: Props) {
  const headerSize = useWorkHeaderSize();
  return (
    <OKA.Screen>
      <OKA.NavTop />
      <QueryResult
        queries={queries}
        what={what}
        loading={
          <>
            {isTall && <Skeleton {...headerSize} />}
            <LoadingList
              count={10}
              height={Space.XXXL}
              style={{ paddingTop: isTall ? Space.M : Space.XXXXXL }}
            />
          </>
        }
      />
    </OKA.Screen>
  );
}
