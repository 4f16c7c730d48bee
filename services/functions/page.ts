import type { ServerCursor } from '@/data/contract/replies';

type Place = readonly [rank: number, id: string];

const PAGE_SIZE = 20;

const byPlace = ([rankA, idA]: Place, [rankB, idB]: Place) =>
  rankB - rankA || (idA < idB ? -1 : Number(idA > idB));

/** Returns a page of rows, highest rank first. The cursor is a position, since its row may be gone by the next page. */
export function toPage<Row>(
  rows: readonly Row[],
  placeOf: (row: Row) => Place,
  cursor: ServerCursor,
  size = PAGE_SIZE,
): { page: Row[]; nextCursor?: Place } {
  const placed = rows
    .map((row) => ({ row, place: placeOf(row) }))
    .filter(({ place }) => !Array.isArray(cursor) || byPlace(cursor as unknown as Place, place) < 0)
    .sort((a, b) => byPlace(a.place, b.place));
  const page = placed.slice(0, size);
  const last = page.at(-1);
  return {
    page: page.map(({ row }) => row),
    ...(last && placed.length > size && { nextCursor: last.place }),
  };
}
