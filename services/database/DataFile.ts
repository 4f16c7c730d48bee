import {
  appendFileSync,
  existsSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { basename, dirname } from 'node:path';
import { gunzipSync, gzipSync } from 'node:zlib';
import type { DocumentData } from '@/platform/database/Database';
import { decodeWire, encodeWire } from '@/platform/local/wire';
import type { DocumentStore } from './DocumentStore';

/** A longer journal is merged into the data file. */
const LONGEST_JOURNAL = 8_000_000;
/** How much of the data file is written at a time, since requests wait meanwhile. */
const PART_LENGTH = 100_000;

type Documents = Record<string, DocumentData>;

const toEntry = (path: string, data: DocumentData | undefined): string =>
  `${JSON.stringify(path)}:${data ? JSON.stringify(encodeWire(data)) : null}`;

/** Earlier versions didn't compress the file. */
const unzip = (file: Buffer): string => (file[0] === 0x1f ? gunzipSync(file) : file).toString();

/**
 * Keeps the documents in one compressed file, and appends later changes to a journal beside it. Changes that were
 * made together share a line.
 *
 * The file is rewritten in small parts, while a new journal records what changes meanwhile. Then it is
 * moved into place, and the older journals are deleted. If the process ends in between, they are merely
 * applied a second time.
 */
export class DataFile {
  private readonly path: string;
  private readonly store: DocumentStore;
  /** Paths written or deleted since the last line of the journal. */
  private readonly changed = new Set<string>();
  /** 0 until the first journal begins. */
  private journalNumber = 0;
  private journalLength = 0;
  /** Each step writes another part of the new data file. */
  private parts: Iterator<void> | undefined;
  private hasLoaded = false;
  private isClosed = false;

  constructor(path: string, store: DocumentStore) {
    this.path = path;
    this.store = store;
    store.watch((change) => {
      if (this.isClosed) return;
      // A microtask runs before the request that made the change is answered.
      if (this.changed.size === 0) queueMicrotask(() => this.save());
      this.changed.add(change.path);
    });
  }

  load(): Documents | null {
    if (!existsSync(this.path)) return null;
    const stored = JSON.parse(unzip(readFileSync(this.path))) as Record<string, unknown>;
    for (const number of this.findJournals()) {
      const lines = readFileSync(this.journal(number), 'utf8').split('\n');
      // The last line is empty, or incomplete if the process ended while writing it.
      for (const line of lines.slice(0, -1)) Object.assign(stored, JSON.parse(line));
    }
    this.hasLoaded = true;
    const documents: Documents = {};
    for (const [path, data] of Object.entries(stored)) {
      if (data) documents[path] = decodeWire(data) as DocumentData;
    }
    return documents;
  }

  /** Deletes the journals first, since they are meaningless without the file. */
  clear(): void {
    for (const number of this.findJournals()) rmSync(this.journal(number));
    rmSync(this.path, { force: true });
  }

  /** Nothing is written before this call. From then on, every change is. */
  follow(): void {
    this.rewrite({ isAtOnce: !this.hasLoaded });
    this.save();
    this.store.watchLoads(() => this.rewrite({ isAtOnce: true }));
  }

  save(): void {
    if (this.journalNumber === 0 || this.changed.size === 0) return;
    const line = `{${[...this.changed].map((path) => toEntry(path, this.store.get(path))).join()}}\n`;
    this.changed.clear();
    appendFileSync(this.journal(this.journalNumber), line);
    this.journalLength += line.length;
    if (this.journalLength > LONGEST_JOURNAL) this.rewrite({ isAtOnce: false });
  }

  /** Saves once more and ignores later changes, which interrupted requests may still make. */
  close(): void {
    this.save();
    this.isClosed = true;
    this.parts = undefined;
  }

  private rewrite({ isAtOnce }: { isAtOnce: boolean }): void {
    const older = this.findJournals();
    this.journalNumber = (older.at(-1) ?? 0) + 1;
    this.journalLength = 0;
    const parts = this.writeParts(older);
    this.parts = parts;
    const goOn = isAtOnce ? (run: () => void) => run() : setImmediate;
    const writeNext = () => {
      if (this.parts === parts && !parts.next().done) goOn(writeNext);
    };
    writeNext();
  }

  private *writeParts(olderJournals: readonly number[]): Generator<void, void> {
    const draft = `${this.path}.new`;
    writeFileSync(draft, '');
    let part = '{';
    let separator = '';
    for (const { path, data } of this.store.documents()) {
      part += `${separator}${toEntry(path, data)}`;
      separator = ',\n';
      if (part.length < PART_LENGTH) continue;
      appendFileSync(draft, gzipSync(part, { level: 1 }));
      part = '';
      yield;
    }
    appendFileSync(draft, gzipSync(`${part}}\n`, { level: 1 }));
    renameSync(draft, this.path);
    // The oldest first: a later one alone never brings back old values.
    for (const number of olderJournals) rmSync(this.journal(number));
  }

  private journal(number: number): string {
    return `${this.path}.journal${number || ''}`;
  }

  /** The numbers of the journals, oldest first. */
  private findJournals(): number[] {
    const prefix = basename(this.journal(0));
    return readdirSync(dirname(this.path))
      .filter((name) => name.startsWith(prefix))
      .map((name) => Number(name.slice(prefix.length)))
      .sort((a, b) => a - b);
  }
}
