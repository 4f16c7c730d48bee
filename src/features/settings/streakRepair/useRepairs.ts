import { useState } from 'react';
import { dbAdd, type WriteOutcome } from '@/base/dbUpdate';
import { useMe } from '@/data/users/MeContext';
import { useFirebaseRefs } from '@/data/writes/useFirebaseRefs';
import { documentPath } from '@/platform/database/documentPath';
import { randomUuid } from '@/platform/device/randomUuid';

/** Each request has one id, so that a retry overwrites an attempt whose answer got lost. */
export function useRepairs() {
  const [id] = useState(randomUuid);
  const { uid, studioMedia, timeZone } = useMe().me;
  const { repairsDb, fireTimestamp } = useFirebaseRefs();
  return {
    /** `timeCreated` is when the lost studio began. */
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
