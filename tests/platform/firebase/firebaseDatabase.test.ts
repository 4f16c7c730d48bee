/*
 * Checks when a transaction is repeated, using a fake kit that counts likes and fails on demand.
 * The first like meets another write and is repeated, and the second loses its answer and must
 * fail instead.
 */
import { increment } from '@/platform/database/fieldOperations';
import { type DatabaseKit, firebaseDatabase } from '@/platform/firebase/firebaseDatabase';
import { FIREBASE_CONFIG } from '../contract/FIREBASE_CONFIG';

const failure = (code: string) => Object.assign(new Error(code), { code });

test('a transaction is retried if another write came first, but never after a lost answer', async () => {
  let likes = 0;
  // One answer for each attempt: the first like uses two, and the second uses the last.
  const answers = ['aborted', undefined, 'deadline-exceeded'];
  /** Like the kit, this may store the change and lose the answer. */
  const runTransaction: jest.Mock = jest.fn(async (_database, run, { maxAttempts }) => {
    // The kit's own retries must be off, because it can't be left to repeat a change that may have
    // been stored.
    expect(maxAttempts).toBe(1);
    await run({ update: (_ref: unknown, data: { likes: number }) => (likes += data.likes) });
    const code = answers.shift();
    // An aborted transaction stores nothing, so its like is taken back: 0, 1, 0, and then 1 after
    // the second attempt.
    if (code === 'aborted') likes -= 1;
    if (code) throw failure(code);
  });
  const kit = { database: {}, doc: jest.fn(), increment: (by: number) => by, runTransaction };
  const database = firebaseDatabase(FIREBASE_CONFIG, async () => kit as unknown as DatabaseKit);
  const like = () =>
    database.transaction(async (transaction) => transaction.update('notes/a', { likes: increment(1) }));
  await like();
  expect(likes).toBe(1);
  await expect(like()).rejects.toMatchObject({ code: 'unavailable' });
  // The lost answer belonged to a stored change. Another attempt would have made it 3.
  expect(likes).toBe(2);
});
