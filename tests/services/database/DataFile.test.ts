import fs, { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Clock } from '../../../services/Clock';
import { DataFile } from '../../../services/database/DataFile';
import { DocumentStore } from '../../../services/database/DocumentStore';

jest.mock('node:fs', () => ({ ...jest.requireActual('node:fs') }));

const folder = mkdtempSync(join(tmpdir(), 'data-file-'));
const path = join(folder, 'services.json');
const journal = `${path}.journal`;

afterAll(() => rmSync(folder, { recursive: true }));

const read = () => new DataFile(path, new DocumentStore(new Clock())).load();

function open(documents = read() ?? {}) {
  const store = new DocumentStore(new Clock());
  const file = new DataFile(path, store);
  store.load(documents);
  file.follow();
  return { store, file };
}

test('wherever the journal is cut off, writes are restored completely or not at all', () => {
  const { store, file } = open({ 'notes/gone': { text: 'old' }, 'notes/kept': { at: new Date(5) } });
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
  const folded = open().store.dump();
  expect(folded).toEqual({ 'notes/one': { count: 2 } });
  writeFileSync(journal, lines);
  expect(read()).toEqual(folded);
});

test('replaced documents are saved, too, and a long journal is merged into the data file', () => {
  const { store, file } = open({ 'notes/one': { count: 1 } });
  store.load({ 'notes/two': { count: 2 } });
  expect(read()).toEqual({ 'notes/two': { count: 2 } });
  for (let count = 0; count < 12; count++) {
    store.set('notes/long', { count, text: 'x'.repeat(100_000) });
    file.save();
  }
  expect(readFileSync(path).length).toBeGreaterThan(100_000);
  expect(read()).toEqual(store.dump());
});

test('forty kills, each in the middle of a different step, leave the data consistent', () => {
  const real = { ...fs };
  let stepsLeft = Number.POSITIVE_INFINITY;
  const step = (run: (share: number) => void) => {
    if (stepsLeft-- > 1) return run(1);
    if (stepsLeft === 0) run(0.5);
    throw new Error('Killed');
  };
  const cut = (text: unknown, share: number) => String(text).slice(0, String(text).length * share);
  Object.assign(fs, {
    appendFileSync: (file: string, text: string) =>
      step((share) => real.appendFileSync(file, cut(text, share))),
    writeFileSync: (file: string, text: string) =>
      step((share) => real.writeFileSync(file, cut(text, share))),
    renameSync: (from: string, to: string) => step((share) => share === 1 && real.renameSync(from, to)),
    rmSync: (file: string) => step((share) => share === 1 && real.rmSync(file, { force: true })),
  });

  const text = 'la '.repeat(150_000);
  let stored = 0;
  open({ 'pages/left': { count: 0 }, 'pages/right': { count: 0 } });
  for (let kill = 1; kill <= 40; kill++) {
    stepsLeft = 1 + ((kill * 7) % 20);
    const live = () => {
      const { store, file } = open();
      for (let count = stored + 1; ; count++) {
        store.write([
          { kind: 'set', path: 'pages/left', data: { count, text } },
          { kind: 'set', path: 'pages/right', data: { count } },
        ]);
        file.save();
        stored = count;
      }
    };
    expect(live).toThrow('Killed');
    stepsLeft = Number.POSITIVE_INFINITY;
    const left = read();
    const count = Number(left?.['pages/left']?.count);
    expect(left?.['pages/right']).toEqual({ count });
    expect([stored, stored + 1]).toContain(count);
    stored = count;
  }
  expect(stored).toBeGreaterThan(40);
  Object.assign(fs, real);
});
