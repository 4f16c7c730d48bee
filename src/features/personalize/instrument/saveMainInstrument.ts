import type { QueryClient } from '@tanstack/react-query';
import { DB_USERS } from '@/base/collections';
import { dbUpdate, type WriteOutcome } from '@/base/dbUpdate';
import { setValueToVector, toVectorAvatar, type VectorAvatar } from '@/data/scenes/contract/vectors';
import type { Instrument } from '@/data/users/contract/instruments';
import { refetchCurrentUser } from '@/data/users/currentUser';
import { documentPath } from '@/platform/database/documentPath';

/** The cached record holds only the first instrument, so the full list is reordered in the database. */
export async function saveMainInstrument(
  queryClient: QueryClient,
  uid: string,
  instrument: Instrument,
): Promise<WriteOutcome> {
  const outcome = await dbUpdate(documentPath(DB_USERS, uid), ({ studioMedia, vectorAvatar }) => ({
    studioMedia: [
      instrument,
      ...((studioMedia as Instrument[] | null) ?? []).filter((other) => other !== instrument),
    ],
    vectorAvatar: setValueToVector(
      instrument,
      'instrument',
      'avatar',
      toVectorAvatar(vectorAvatar as VectorAvatar | null, instrument),
    ),
  }));
  if (outcome === 'written') await refetchCurrentUser(queryClient);
  return outcome;
}
