import type { QueryClient } from '@tanstack/react-query';
import { DB_USERS } from '@/base/collections';
import { dbUpdate, type WriteOutcome } from '@/base/dbUpdate';
import { setValueToVector, toVectorAvatar, type VectorAvatar } from '@/data/scenes/contract/vectors';
import type { Instrument } from '@/data/users/contract/instruments';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import { refetchCurrentUser, showAtOnce, updateMe } from '@/data/users/currentUser';
import { documentPath } from '@/platform/database/documentPath';

/** The cached record holds only the first instrument, so the full list is reordered in the database. */
export async function saveMainInstrument(
  queryClient: QueryClient,
  { uid }: Pick<MeRecord, 'uid'>,
  instrument: Instrument,
): Promise<WriteOutcome> {
  const withInstrument = (avatar: VectorAvatar | null) =>
    setValueToVector(instrument, 'instrument', 'avatar', toVectorAvatar(avatar, instrument));
  const me = ({ vectorAvatar }: MeRecord) => ({
    studioMedia: [instrument],
    vectorAvatar: withInstrument(vectorAvatar),
  });
  const outcome = await showAtOnce(queryClient, uid, me, () =>
    dbUpdate(
      documentPath(DB_USERS, uid),
      (stored) => ({
        studioMedia: [
          instrument,
          ...((stored.studioMedia as Instrument[] | null) ?? []).filter((other) => other !== instrument),
        ],
        vectorAvatar: withInstrument(stored.vectorAvatar as VectorAvatar | null),
      }),
      () => updateMe({ queryClient, uid, me }),
    ),
  );
  if (outcome === 'written') await refetchCurrentUser(queryClient);
  return outcome;
}
