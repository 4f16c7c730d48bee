import AsyncStorage from '@react-native-async-storage/async-storage';
import { dbAdd, dbUpdate, finishWrites, resumeAdding } from '@/base/dbUpdate';
import { installServices, type Services } from '@/base/services';
import { announceUserGone } from '@/base/session/userGone';
import { useSession } from '@/base/session/useSession';
import type { DocumentData, Transaction } from '@/platform/database/Database';
import { increment } from '@/platform/database/fieldOperations';
import { ServiceError } from '@/platform/ServiceError';

const documents: Record<string, DocumentData> = {};
const captureMessage = jest.fn();
const update = jest.fn((path: string, data: DocumentData) => void Object.assign(documents[path] ?? {}, data));
const steps: Transaction = {
  get: async (path) => ({ id: path, path, data: documents[path] }),
  set: jest.fn(),
  update,
  delete: jest.fn(),
};
const set = jest.fn<Promise<void>, [path: string, data: DocumentData]>();
const transaction = jest.fn((run: (transaction: Transaction) => Promise<unknown>) => run(steps));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  documents.note = { text: '', likes: 1 };
  installServices({ database: { set, transaction }, errors: { captureMessage } } as unknown as Services);
});
afterEach(() => jest.useRealTimers());

test('only existing documents are written unless missing ones are to be added, and onDone runs in all cases', async () => {
  const onDone = jest.fn();
  await expect(dbUpdate('note', { text: 'a' }, onDone)).resolves.toBe('written');
  await expect(dbUpdate('gone', { text: 'a' }, onDone)).resolves.toBe('missing');
  expect(onDone).toHaveBeenCalledTimes(2);
  expect(documents).toEqual({ note: { text: 'a', likes: 1 } });
  await expect(dbUpdate('gone', { text: 'a' }, onDone, { addsMissing: true })).resolves.toBe('written');
  expect(steps.set).toHaveBeenCalledWith('gone', { text: 'a' });
  expect(onDone).toHaveBeenCalledTimes(3);
});

test('a write is tried six times in 31 seconds while the database is unavailable, but once after another failure', async () => {
  const onDone = jest.fn();
  transaction.mockRejectedValue(new ServiceError('unavailable', 'Away'));
  const outcome = dbUpdate('note', { text: 'a' }, onDone);
  await jest.advanceTimersByTimeAsync(30_999);
  expect(transaction).toHaveBeenCalledTimes(5);
  await jest.advanceTimersByTimeAsync(1);
  await expect(outcome).resolves.toBe('failed');
  expect(transaction).toHaveBeenCalledTimes(6);

  transaction.mockRejectedValueOnce(new ServiceError('permission-denied', 'No'));
  await expect(dbUpdate('note', { text: 'a' }, onDone)).resolves.toBe('failed');
  expect(captureMessage.mock.calls).toEqual([['Away'], ['No']]);
  expect(onDone).not.toHaveBeenCalled();
});

test('of the values set while a write is in flight, only the newest is written, but no increment is dropped', async () => {
  transaction.mockReset().mockImplementation(async (run) => {
    await new Promise((resolve) => setTimeout(resolve, 100));
    return run(steps);
  });
  const like = (stored: DocumentData) => ({ likes: Number(stored.likes) + 1 });
  const writes = [
    ...['a', 'ab', 'abc'].map((text) => dbUpdate('note', { text })),
    dbUpdate('note', like),
    dbUpdate('note', like),
    dbUpdate('note', { text: 'abcd' }),
  ];
  await jest.advanceTimersByTimeAsync(1000);
  await expect(Promise.all(writes)).resolves.toEqual(Array(6).fill('written'));
  expect(update.mock.calls.map(([, data]) => data)).toEqual([
    { text: 'a' },
    { text: 'abc' },
    { likes: 2 },
    { likes: 3 },
    { text: 'abcd' },
  ]);
});

test('an increment whose answer was lost counts once, and one that never arrived is retried', async () => {
  // The text stays the same, so only the likes show whether the write has arrived.
  const like = (stored: DocumentData) => ({ likes: Number(stored.likes) + 1, text: '' });
  const lost = new ServiceError('unavailable', 'No answer');
  const arrives = async (run: (transaction: Transaction) => Promise<unknown>) => {
    await run(steps);
    throw lost;
  };
  transaction.mockReset().mockImplementation((run) => run(steps));
  transaction.mockImplementationOnce(arrives);
  const first = dbUpdate('note', like);
  await jest.advanceTimersByTimeAsync(1000);
  await expect(first).resolves.toBe('written');
  expect(documents.note?.likes).toBe(2);

  transaction.mockImplementationOnce(async (run) => {
    await run({ ...steps, update: () => undefined });
    throw lost;
  });
  const second = dbUpdate('note', like);
  await jest.advanceTimersByTimeAsync(1000);
  await expect(second).resolves.toBe('written');
  expect(documents.note?.likes).toBe(3);
});

test('an increment counts once even if somebody changes another field between the attempts', async () => {
  const lost = new ServiceError('unavailable', 'No answer');
  const store = ({ text }: DocumentData, counts: boolean) =>
    Object.assign(documents.note ?? {}, { text }, counts && { likes: Number(documents.note?.likes) + 1 });
  const arriveUnanswered = async (run: (transaction: Transaction) => Promise<unknown>) => {
    await run({ ...steps, update: (_path, data) => void store(data, 'likes' in data) });
    Object.assign(documents.note ?? {}, { text: 'theirs' });
    throw lost;
  };
  transaction.mockReset().mockImplementation((run) => run(steps));
  transaction.mockImplementationOnce(arriveUnanswered).mockImplementationOnce(arriveUnanswered);
  const outcome = dbUpdate('note', { text: 'mine', likes: increment(1) });
  await jest.advanceTimersByTimeAsync(3000);
  await expect(outcome).resolves.toBe('written');
  expect(documents.note).toEqual({ text: 'mine', likes: 2 });
});

test('the last value wins, even if the writes share only some of their fields', async () => {
  transaction.mockReset().mockImplementation(async (run) => {
    await new Promise((resolve) => setTimeout(resolve, 100));
    return run(steps);
  });
  const writes = [
    { likes: 1 },
    { text: 'a' },
    { text: 'b', likes: 2 },
    { text: 'c' },
    { text: 'd', likes: 4 },
  ];
  const outcomes = Promise.all(writes.map((data) => dbUpdate('note', data)));
  await jest.advanceTimersByTimeAsync(1000);
  await outcomes;
  expect(documents.note).toEqual({ text: 'd', likes: 4 });

  const again = Promise.all(writes.slice(0, 4).map((data) => dbUpdate('note', data)));
  await jest.advanceTimersByTimeAsync(1000);
  await again;
  expect(documents.note).toEqual({ text: 'c', likes: 2 });
});

test('pending writes of one account are never sent under the next one', async () => {
  const hangs = new Promise<never>(() => undefined);
  transaction.mockReset().mockImplementation((run) => run(steps));
  transaction.mockRejectedValueOnce(new ServiceError('unavailable', 'Away')).mockReturnValueOnce(hangs);
  const left = [dbUpdate('note', { text: 'a' }), dbUpdate('note', { likes: 5 })];
  void dbUpdate('other', { text: 'a' });
  await jest.advanceTimersByTimeAsync(500);
  announceUserGone();
  const next = [dbUpdate('note', { text: 'b' }), dbUpdate('other', { text: 'b' }), finishWrites()];
  await jest.advanceTimersByTimeAsync(1000);
  await expect(Promise.all([...left, ...next])).resolves.toEqual([
    'failed',
    'failed',
    'written',
    'missing',
    true,
  ]);
  expect(documents.note).toEqual({ text: 'b', likes: 1 });
});

test('a lasting document waits on the device for its own account, until it is stored or the user has signed out', async () => {
  const signIn = (uid: string) => useSession.setState({ phase: 'in', uid }, true);
  const message = { body: 'Hello', timeCreated: new Date(5) };
  const getKeys = async () => (await AsyncStorage.getAllKeys()).length;
  signIn('ada');
  transaction.mockReturnValueOnce(new Promise(() => undefined)); // as if the app were closed meanwhile
  void dbAdd('message', message, { isLasting: true });
  await resumeAdding('ben');
  expect(transaction).toHaveBeenCalledTimes(1);

  transaction.mockRejectedValueOnce(new ServiceError('unavailable', 'Away'));
  await resumeAdding('ada');
  let isFinished = false;
  void finishWrites().then(() => {
    isFinished = true;
  });
  await jest.advanceTimersByTimeAsync(1000);
  expect(transaction).toHaveBeenCalledTimes(3);
  expect(steps.set).toHaveBeenCalledWith('message', message);
  expect(await getKeys()).toBe(0);
  expect(isFinished).toBe(false); // the first one still hangs

  // It has arrived before, and was edited on another phone.
  expect(await dbAdd('note', message, { isLasting: true })).toBe('written');
  expect(steps.set).toHaveBeenCalledTimes(1);

  const away = async () => Promise.reject(new ServiceError('unavailable', 'Away'));
  transaction.mockImplementation(away);
  void dbAdd('another message', message, { isLasting: true });
  await jest.advanceTimersByTimeAsync(100_000);
  expect(await getKeys()).toBe(1);
  announceUserGone();
  await jest.advanceTimersByTimeAsync(100_000);
  expect(await getKeys()).toBe(0);
  expect(await finishWrites()).toBe(true);
});
