import { appendFileSync, existsSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import type { DocumentData } from '@/platform/database/Database';
import { decodeWire, encodeWire } from '@/platform/local/wire';
import type { DocumentStore } from './DocumentStore';

const SAVE_DELAY_MS = 500;
/** A shorter journal isn't folded, so that small files aren't rewritten all the time. */
const LONG_JOURNAL = 1_000_000;

type Documents = Record<string, DocumentData>;

const toEntry = (path: string, data: DocumentData | undefined): string =>
  `${JSON.stringify(path)}:${data ? JSON.stringify(encodeWire(data)) : null}`;

/**
 * Keeps the documents in one file, with a journal of later changes beside it: each line holds what was
 * written together. Folding writes a new file, moves it into place and only then deletes the journal. If the
 * process ends in between, the journal is merely applied a second time.
 */
export class DataFile {
  private readonly path: string;
  private readonly journal: string;
  private readonly store: DocumentStore;
  /** Paths written or deleted since the last line of the journal. */
  private readonly changed = new Set<string>();
  private timer: ReturnType<typeof setTimeout> | undefined;
  private isClosed = false;
  private length = 0;
  private journalLength = 0;

  constructor(path: string, store: DocumentStore) {
    this.path = path;
    this.journal = `${path}.journal`;
    this.store = store;
  }

  load(): Documents | null {
    if (!existsSync(this.path)) return null;
    const stored = JSON.parse(readFileSync(this.path, 'utf8')) as Record<string, unknown>;
    const lines = existsSync(this.journal) ? readFileSync(this.journal, 'utf8').split('\n') : [];
    // The last line is empty, or incomplete if the process ended while writing it.
    for (const line of lines.slice(0, -1)) Object.assign(stored, JSON.parse(line));
    return Object.fromEntries(
      Object.entries(stored).flatMap(([path, data]) =>
        data ? [[path, decodeWire(data) as DocumentData]] : [],
      ),
    );
  }

  /** Deletes the journal first, since it is meaningless without the file. */
  clear(): void {
    rmSync(this.journal, { force: true });
    rmSync(this.path, { force: true });
  }

  /** Writes the whole file, then records all further changes. */
  follow(): void {
    this.fold();
    this.store.watchLoads(() => this.fold());
    this.store.watch(({ path }) => {
      if (this.isClosed) return;
      this.changed.add(path);
      this.timer ??= setTimeout(() => this.save(), SAVE_DELAY_MS);
    });
  }

  save(): void {
    this.forgetTimer();
    if (this.changed.size === 0) return;
    const line = `{${[...this.changed].map((path) => toEntry(path, this.store.get(path))).join()}}\n`;
    this.changed.clear();
    appendFileSync(this.journal, line);
    this.journalLength += line.length;
    if (this.journalLength > Math.max(this.length, LONG_JOURNAL)) this.fold();
  }

  /** Saves once more and ignores later changes, which interrupted requests may still make. */
  close(): void {
    this.save();
    this.isClosed = true;
  }

  private fold(): void {
    this.forgetTimer();
    this.changed.clear();
    const entries = Object.entries(this.store.dump()).map(([path, data]) => toEntry(path, data));
    const text = `{${entries.join(',\n')}}\n`;
    const draft = `${this.path}.new`;
    writeFileSync(draft, text);
    renameSync(draft, this.path);
    rmSync(this.journal, { force: true });
    this.length = text.length;
    this.journalLength = 0;
  }

  private forgetTimer(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
  }
}
