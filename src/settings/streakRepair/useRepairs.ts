import type { WriteOutcome } from '@/app/base/dbUpdate';
import { services } from '@/app/base/services';
import { useMe } from '@/data/users/MeContext';
import { settleWrite } from '@/data/writes/settleWrite';
import { useFirebaseRefs } from '@/data/writes/useFirebaseRefs';

export function useRepairs() {
  const { uid, studioMedia, timeZone } = useMe().me;
  const { repairsDb, fireTimestamp } = useFirebaseRefs();
  return {
    /** Asks for a lost studio to be counted; `timeCreated` is when it began. */
    onPostRepair: (timeCreated: Date, practiceMins: number, additional: string): Promise<WriteOutcome> =>
      settleWrite(async () =>
        services().database.add(repairsDb, {
          authorId: uid,
          timeCreated: fireTimestamp(timeCreated),
          practiceMins,
          additional,
          tag: studioMedia[0] ?? '',
          isApproved: false,
          timeReported: fireTimestamp(),
          timeZone,
        }),
      ),
  };
}
