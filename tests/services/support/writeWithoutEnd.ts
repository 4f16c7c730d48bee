import { writeSync } from 'node:fs';
import { Clock } from '../../../services/Clock';
import { DataFile } from '../../../services/database/DataFile';
import { DocumentStore } from '../../../services/database/DocumentStore';

/** A process of its own, for tests that kill it: writes two documents together and prints what is stored. */
const store = new DocumentStore(new Clock());
const file = new DataFile(process.argv[2] ?? '', store);
store.load(file.load() ?? { 'pages/left': { count: 0 }, 'pages/right': { count: 0 } });
file.follow();

const text = 'la '.repeat(100_000);
for (let count = Number(store.get('pages/left')?.count); ; ) {
  writeSync(1, `${count}\n`);
  count++;
  store.write([
    { kind: 'set', path: 'pages/left', data: { count, text } },
    { kind: 'set', path: 'pages/right', data: { count } },
  ]);
  file.save();
}
