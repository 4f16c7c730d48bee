/*
 * Runs one set of tests against the database that the given function opens, so every service that
 * passes them answers alike. A small table of rows is written first, and each query's ids are
 * compared with a string such as "bac", which fixes both the choice and the order. Pages are then
 * followed from cursor to cursor. The other tests cover field operations inside merges, and input
 * that must be refused.
 */
import type { Database, DatabaseQuery, WriteData } from '@/platform/database/Database';
import { arrayRemove, arrayUnion, deleteField, increment } from '@/platform/database/fieldOperations';
import { NOON } from '../../services/support/device';

/** A collection that its owner may write to freely. */
const OWN = 'users/selma/user_metadata';
/**
 * Counts back from NOON in steps of 86,400,000 ms, so a larger number is an earlier date: day(3)
 * comes before day(1).
 */
const day = (number: number) => new Date(NOON - number * 86_400_000);

/**
 * The gaps matter: d has its plays as the string '3' and has no since, b and c have no place, and
 * the tags of c are empty. Filling them in would change the expected ids below.
 */
const ROWS: Record<string, WriteData> = {
  a: { name: 'Ana', plays: 3, since: day(3), tags: ['violin', 'viola'], place: { city: 'Rome' } },
  b: { name: 'Bo', plays: 1, since: day(1), tags: ['violin'] },
  c: { name: 'Cy', plays: 3, since: day(2), tags: [] },
  d: { name: 'Di', plays: '3', tags: ['cello'], place: { city: 'Oslo' } },
};

/**
 * Each entry has the expected ids in order, then the query. In 'dacb', strings sort above numbers,
 * so the descending list begins with the '3' of d. Then a and c tie at 3 and are ordered by name,
 * and b follows with 1. Without an order, rows come by id.
 */
const QUERIES: [string, Omit<DatabaseQuery, 'collection'>][] = [
  ['abcd', {}],
  ['ac', { where: [['plays', '==', 3]] }],
  ['bd', { where: [['name', 'in', ['Bo', 'Di', 'Eve']]] }],
  ['ab', { where: [['tags', 'array-contains', 'violin']] }],
  ['d', { where: [['place.city', '==', 'Oslo']] }],
  // Ranges sort by their own field, and never compare different types.
  ['bac', { where: [['plays', '>', 0]] }],
  ['cb', { where: [['since', '>=', day(2)]], orderBy: [['since', 'asc']] }],
  // Documents without the sorted field aren't in the list.
  ['bca', { orderBy: [['since', 'desc']] }],
  [
    'dacb',
    {
      orderBy: [
        ['plays', 'desc'],
        ['name', 'asc'],
      ],
    },
  ],
  ['bc', { orderBy: [['since', 'desc']], limit: 2 }],
];

/** A cursor that was saved with the query cache is restored with its dates. */
const revive = (_key: string, value: unknown) =>
  typeof value === 'string' && /^\d{4}-.*Z$/.test(value) ? new Date(value) : value;

interface Place {
  database: Database;
  /** Writes without waiting for a server, because not every service has one. */
  put(path: string, data: WriteData, options?: { merge?: boolean }): unknown;
  /** Only servers can count. */
  hasServer: boolean;
}

/**
 * Each test opens the database itself. The first query expects exactly a to d, so the collection
 * must hold nothing else by then. The test of writes adds "devices" to the same collection, so it
 * has to come later if the data is kept.
 */
export function databaseContract(open: () => Promise<Place>): void {
  test('queries: filters, orders, and pages that continue from a saved cursor', async () => {
    const { database, put, hasServer } = await open();
    for (const [id, row] of Object.entries(ROWS)) await put(`${OWN}/${id}`, row);
    const read = async (query: Omit<DatabaseQuery, 'collection'>) => {
      const { documents, cursor } = await database.query({ collection: OWN, ...query });
      // Pages are read through here too, so a count has to respect limit and startAfter like the
      // query itself.
      if (hasServer) expect(await database.count({ collection: OWN, ...query })).toBe(documents.length);
      return { ids: documents.map(({ id }) => id).join(''), documents, cursor };
    };
    for (const [expected, query] of QUERIES) {
      // The query's text stands on both sides, so a failure shows which query it was.
      expect([JSON.stringify(query), (await read(query)).ids]).toEqual([JSON.stringify(query), expected]);
    }
    const { documents } = await read({ limit: 1 });
    expect(documents).toEqual([{ id: 'a', path: `${OWN}/a`, data: ROWS.a }]);

    const lists: [string[], Omit<DatabaseQuery, 'collection'>][] = [
      [['ab', 'cd'], { limit: 2 }],
      [['bc', 'a'], { limit: 2, orderBy: [['since', 'desc']] }],
      // Rows with the same value in the sorted field are neither repeated nor lost.
      [['b', 'a', 'c'], { limit: 1, where: [['plays', '>', 0]] }],
    ];
    for (const [expected, query] of lists) {
      const pages: string[] = [];
      // A page is recorded only if it has a cursor. The short page 'a' of the second list must
      // therefore have one too, and the loop ends with a later page that has none.
      for (let page = await read(query); page.cursor; ) {
        pages.push(page.ids);
        // JSON turns the dates in a cursor into strings. Without revive, a list sorted by since
        // would continue from a text instead of a date.
        page = await read({ ...query, startAfter: JSON.parse(JSON.stringify(page.cursor), revive) });
      }
      expect(pages).toEqual(expected);
    }
  });

  test('writes: operations and merges', async () => {
    const { database, put } = await open();
    const path = `${OWN}/devices`;
    await put(path, { count: 1, list: ['a', 'c'], inner: { x: 1, y: 1 }, gone: true, since: day(1) });
    // The count becomes 1 + 2 = 3. The list gains only b, because a is already there, and is a, c,
    // b until the next write removes c. The merge reaches into inner, so x stays.
    await put(path, { inner: { y: 2 }, count: increment(2), list: arrayUnion('b', 'a') }, { merge: true });
    await put(path, { gone: deleteField(), list: arrayRemove('c') }, { merge: true });
    expect(await database.get(path)).toEqual({
      id: 'devices',
      path,
      data: { count: 3, list: ['a', 'b'], inner: { x: 1, y: 2 }, since: day(1) },
    });
  });

  test('ambiguous paths and undefined values are refused', async () => {
    const { database } = await open();
    // An empty part makes a path ambiguous, at its end as well as in the middle. The second path
    // has three parts, which name a collection and not a document. The last call has a good path,
    // but an undefined value.
    const refused = [
      () => database.get('users//user_metadata'),
      () => database.get('users/selma/user_metadata'),
      () => database.query({ collection: 'users//user_metadata' }),
      () => database.update('users/', { name: 'Ana' }),
      () => database.set(`${OWN}/devices`, { name: undefined }),
    ];
    for (const run of refused) {
      // The async wrapper turns an immediate throw into a rejection, so a service may refuse in
      // either way.
      await expect((async () => void (await run()))()).rejects.toMatchObject({
        name: 'ServiceError',
        code: 'invalid-argument',
      });
    }
  });
}
