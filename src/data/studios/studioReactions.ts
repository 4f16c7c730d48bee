import { makeApiCall } from '@/data/calls/makeApiCall';
import type { ServerReply } from '@/data/contract/ServerFunctions';

/** The claps that studios received, by studio id. */
export async function getStudioReactionsData(
  studioIds: readonly (string | null | undefined)[],
): Promise<ServerReply<'http-getStudioReactions'>['studios']> {
  const known = studioIds.filter((studioId): studioId is string => Boolean(studioId));
  if (known.length === 0) return {};
  const { studios } = await makeApiCall(
    'http-getStudioReactions',
    { studioIds: known },
    'Unable to load all studio reactions',
  );
  return studios;
}

/** Adds the claps for its studio to each row. They load while `people` completes the rows with their users. */
export async function fillReactions<Row extends { studioId?: string }, Filled extends Row>(
  rows: readonly Row[],
  people: Promise<readonly Filled[]>,
) {
  const [filled, studios] = await Promise.all([
    people,
    getStudioReactionsData(rows.map(({ studioId }) => studioId)),
  ]);
  return filled.map((row) => ({ ...row, ...studios[row.studioId ?? ''] }));
}
