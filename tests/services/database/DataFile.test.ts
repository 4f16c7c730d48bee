/*
 * Tests how a store of documents is kept on disk, as a data file plus a journal of later writes.
 * The helper open fills a store and lets a DataFile follow it, while read loads the same path
 * afresh, as a restart would. Between the two, the tests cut the journal, put it back or stop the
 * disk in the middle of a step, and then compare the documents. They share one folder, which is
 * emptied before each test.
 */
import { randomBytes } from 'node:crypto';
import fs, { mkdtempSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { DocumentData } from '@/platform/database/Database';
import { Clock } from '../../../services/Clock';
import { DataFile } from '../../../services/database/DataFile';
import { DocumentStore } from '../../../services/database/DocumentStore';
import { createRandom } from '../../../services/random';

// Copies the built-in module into a plain object, so that the last test can replace functions on
// it and the code under test calls the replacements.
jest.mock('node:fs', () => ({ ...jest.requireActual('node:fs') }));

const folder = mkdtempSync(join(tmpdir(), 'data-file-'));
const path = join(folder, 'services.json');
const journal = `${path}.journal1`;

beforeEach(() => {
  for (const name of readdirSync(folder)) rmSync(join(folder, name));
});

afterAll(() => rmSync(folder, { recursive: true }));

const read = () => new DataFile(path, new DocumentStore(new Clock())).load();

function open(documents?: Record<string, DocumentData>) {
  const store = new DocumentStore(new Clock());
  const file = new DataFile(path, store);
  // Given documents take the place of those on disk; without either, the store starts empty. It is
  // filled before the file begins to follow it.
  store.load(documents ?? file.load() ?? {});
  file.follow();
  return { store, file };
}

const passTurn = () => new Promise((resolve) => setImmediate(resolve));

test('wherever the journal is cut off, writes are restored completely or not at all', () => {
  const { store, file } = open({ 'notes/gone': { text: 'old' }, 'notes/kept': { at: new Date(5) } });
  // Entry n is the journal's length in bytes after n saves, so the first is 0.
  const ends = [0];
  for (let count = 1; count <= 3; count++) {
    store.write([
      { kind: 'set', path: 'notes/left', data: { count, text: 'ä\n"' } },
      { kind: 'set', path: 'notes/right', data: { count } },
      ...(count === 2 ? [{ kind: 'delete', path: 'notes/gone' } as const] : []),
    ]);
    file.save();
    ends.push(readFileSync(journal).length);
  }
  const whole = readFileSync(journal);
  // Tries a cut after every byte, even inside the two bytes of "ä". If the saves ended at 90 and
  // 210 bytes, a cut at 150 would leave one whole write: both notes have count 1, and the note
  // that the second write deletes is still there.
  for (let length = 0; length <= whole.length; length++) {
    writeFileSync(journal, whole.subarray(0, length));
    const lines = ends.findLastIndex((end) => end <= length);
    expect(read()).toEqual({
      ...(lines < 2 && { 'notes/gone': { text: 'old' } }),
      'notes/kept': { at: new Date(5) },
      ...(lines > 0 && { 'notes/left': { count: lines, text: 'ä\n"' }, 'notes/right': { count: lines } }),
    });
  }
});

test('a journal that has already been merged into the data file changes nothing', () => {
  const { store, file } = open({ 'notes/one': { count: 1 }, 'notes/two': { count: 1 } });
  store.update('notes/one', { count: 2 });
  store.delete('notes/two');
  file.save();
  const lines = readFileSync(journal);
  // Opening merges the journal into the data file. Putting the old lines back afterwards gives the
  // state of a process that stopped before it could remove them, so replaying them, including the
  // deletion, must change nothing.
  const folded = open().store.dump();
  expect(folded).toEqual({ 'notes/one': { count: 2 } });
  writeFileSync(journal, lines);
  expect(read()).toEqual(folded);
});

test('a write is on disk before the request that made it is answered', async () => {
  const { store } = open({});
  // Nothing calls save here. The write has to reach the disk before the await continues, so saving
  // it on a later timer would be too late.
  const answer = async () => store.set('notes/one', { count: 1 });
  await answer();
  expect(read()).toEqual({ 'notes/one': { count: 1 } });
});

test('replaced documents are saved, too, and data of earlier versions is read', () => {
  const { store } = open({ 'notes/one': { count: 1 } });
  store.load({ 'notes/two': { count: 2 } });
  expect(read()).toEqual({ 'notes/two': { count: 2 } });
  // The earlier form has a journal without a number in its name. In it, null deletes a document,
  // and $date holds milliseconds.
  writeFileSync(path, '{"notes/old":{"at":{"$date":5}},\n"notes/gone":{}}\n');
  writeFileSync(`${path}.journal`, '{"notes/gone":null}\n');
  expect(read()).toEqual({ 'notes/old': { at: new Date(5) } });
});

test('a long journal is merged into the data file in small parts, while requests go on', async () => {
  const { store, file } = open({});
  for (let page = 0; page < 40; page++) {
    store.set(`pages/${page}`, { text: randomBytes(25_000).toString('hex') });
  }
  const text = 'la '.repeat(100_000);
  let turnsMerging = 0;
  // Sixty texts of 300,000 characters send about 18 MB through the journal. The folder can stay
  // below 10 MB only if merged journals are removed. Pages deleted during a merge must not return
  // from parts that were already copied.
  for (let count = 0; count < 60; count++) {
    store.set('notes/long', { count, text });
    store.delete(`pages/${count}`);
    await passTurn();
    // The new file exists while a merge is under way, so finding it in several turns shows that
    // the work is spread out.
    if (readdirSync(folder).includes('services.json.new')) turnsMerging++;
  }
  expect(turnsMerging).toBeGreaterThan(5);
  expect(read()).toEqual(store.dump());
  const sizes = readdirSync(folder).map((name) => statSync(join(folder, name)).size);
  expect(sizes.reduce((sum, size) => sum + size)).toBeLessThan(10_000_000);
  file.close();
});

test('three hundred kills, each in the middle of any step, leave the data consistent', async () => {
  const real = { ...fs };
  let stepsLeft = Number.POSITIVE_INFINITY;
  /** After the kill, nothing reaches the disk any more. */
  const step = (run: (share: number) => void) => {
    // With 3 steps left, two run fully, the third gets a share of 0.5, and later ones do nothing.
    stepsLeft--;
    if (stepsLeft >= 0) run(stepsLeft > 0 ? 1 : 0.5);
  };
  const cut = (content: string | Buffer, share: number) => {
    const bytes = Buffer.from(content as string);
    return bytes.subarray(0, bytes.length * share);
  };
  Object.assign(fs, {
    appendFileSync: (file: string, content: string) =>
      step((share) => real.appendFileSync(file, cut(content, share))),
    writeFileSync: (file: string, content: string) =>
      step((share) => real.writeFileSync(file, cut(content, share))),
    // Renaming and removing cannot be half done, so a kill at such a step leaves it out, whereas a
    // write or an append loses the second half of its bytes.
    renameSync: (from: string, to: string) => step((share) => share === 1 && real.renameSync(from, to)),
    rmSync: (file: string) => step((share) => share === 1 && real.rmSync(file, { force: true })),
  });

  const random = createRandom('kills');
  const text = 'la '.repeat(40_000);
  open({
    'pages/1': { text },
    'pages/2': { text },
    'pages/3': { text },
    'notes/left': { count: 0 },
    'notes/right': { count: 0 },
  });
  let stored = 0;
  for (let kill = 1; kill <= 300; kill++) {
    stepsLeft = random.between(1, 14);
    const { store, file } = open();
    for (let turn = 0; turn < 20 && stepsLeft > 0; turn++) {
      if (random.isLikely(0.2)) {
        const data = { count: stored + 1 };
        store.write([
          { kind: 'set', path: 'notes/left', data },
          { kind: 'set', path: 'notes/right', data },
        ]);
        file.save();
        // The write counts as stored only if steps remain after the save. When the kill falls into
        // it, either the old or the new count may be found, so both are accepted below and the one
        // found starts the next round.
        if (stepsLeft > 0) stored++;
      }
      await passTurn();
    }
    file.close();
    stepsLeft = Number.POSITIVE_INFINITY;
    const left = read();
    const count = Number(left?.['notes/left']?.count);
    expect(left?.['notes/right']).toEqual({ count });
    expect([stored, stored + 1]).toContain(count);
    expect(Object.keys(left ?? {})).toHaveLength(5);
    stored = count;
  }
  expect(stored).toBeGreaterThan(100);
  // Must happen before afterAll, because the replaced rmSync ignores the recursive option that
  // removing the folder needs.
  Object.assign(fs, real);
});
