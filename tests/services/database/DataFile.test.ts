import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Clock } from '../../../services/Clock';
import { DataFile } from '../../../services/database/DataFile';
import { DocumentStore } from '../../../services/database/DocumentStore';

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

test('wherever the journal was cut off, what was written together is there together or not at all', () => {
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

test('a journal that outlived its folding changes nothing', () => {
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

test('replaced documents are kept too, and a long journal is folded', () => {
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
