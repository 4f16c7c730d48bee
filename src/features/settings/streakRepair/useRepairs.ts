import { useState } from 'react';
import { dbAdd, type WriteOutcome } from '@/base/dbUpdate';
import { useMe } from '@/data/users/MeContext';
import { useFirebaseRefs } from '@/data/writes/useFirebaseRefs';
import { documentPath } from '@/platform/database/documentPath';
import { randomUuid } from '@/platform/device/randomUuid';

/** For one request: sent again, it takes the place of the one whose answer was lost. */
export function useRepairs() {
  const [id] = useState(randomUuid);
  const { uid, studioMedia, timeZone } = useMe().me;
  const { repairsDb, fireTimestamp } = useFirebaseRefs();
  return {
    /** Asks for a lost studio to be counted; `timeCreated` is when it began. */
    onPostRepair: (timeCreated: Date, practiceMins: number, additional: string): Promise<WriteOutcome> =>
      dbAdd(documentPath(repairsDb, id), {
        authorId: uid,
        timeCreated: fireTimestamp(timeCreated),
        practiceMins,
        additional,
        tag: studioMedia[0] ?? '',
        isApproved: false,
        timeReported: fireTimestamp(),
        timeZone,
      }),
  };
}
