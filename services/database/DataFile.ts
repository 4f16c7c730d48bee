import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import type { DocumentData } from '@/platform/database/Database';
import { decodeWire, encodeWire } from '@/platform/local/wire';

const SAVE_DELAY_MS = 500;

type Documents = Record<string, DocumentData>;

/** Keeps the documents in one file, written whole beside the old one and then put in its place. */
export class DataFile {
  private readonly path: string;
  private readonly read: () => Documents;
  /** Stored documents never change, so each is turned into text once. */
  private readonly texts = new WeakMap<DocumentData, string>();
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(path: string, read: () => Documents) {
    this.path = path;
    this.read = read;
  }

  load(): Documents | null {
    if (!existsSync(this.path)) return null;
    const stored = JSON.parse(readFileSync(this.path, 'utf8')) as Record<string, unknown>;
    return Object.fromEntries(
      Object.entries(stored).map(([path, data]) => [path, decodeWire(data) as DocumentData]),
    );
  }

  saveSoon(): void {
    this.timer ??= setTimeout(() => this.save(), SAVE_DELAY_MS);
  }

  save(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    const lines = Object.entries(this.read()).map(
      ([path, data]) => `${JSON.stringify(path)}:${this.toText(data)}`,
    );
    const draft = `${this.path}.new`;
    writeFileSync(draft, `{${lines.join(',\n')}}\n`);
    renameSync(draft, this.path);
  }

  private toText(data: DocumentData): string {
    const text = this.texts.get(data) ?? JSON.stringify(encodeWire(data));
    this.texts.set(data, text);
    return text;
  }
}
