import type { ComponentProps } from 'react';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { QueryResult } from '@/ui/layout/QueryResult';
import { LoadingList } from '@/ui/lists/LoadingList';
import { OKA } from '@/ui/OKA';
import { Skeleton } from '@/ui/pictures/Skeleton';

interface Props {
  queries: ComponentProps<typeof QueryResult>['queries'];
  /** Holds the place of a work's high header. */
  isTall?: boolean;
}

/** A page of a work until what it shows is there; the way back always is. */
export const PendingPage = ({ queries, isTall }: Props) => (
  <OKA.Screen>
    <QueryResult
      queries={queries}
      errorMessage="This page can't be shown. It may have been removed."
      loading={
        <>
          {isTall && <Skeleton colorMode="dark" width={Width.Screen} height={180} />}
          <LoadingList
            count={10}
            height={Space.XXXL}
            style={{ paddingTop: isTall ? Space.M : Space.XXXXXL }}
          />
        </>
      }
    />
    <OKA.NavTop />
  </OKA.Screen>
);
