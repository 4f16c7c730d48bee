import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import type { DocumentData } from '@/platform/database/Database';
import { decodeWire, encodeWire } from '@/platform/local/wire';

const SAVE_DELAY_MS = 500;

/** Keeps the documents in one file, written whole beside the old one and then put in its place. */
export class DataFile {
  private readonly path: string;
  private readonly read: () => Record<string, DocumentData>;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(path: string, read: () => Record<string, DocumentData>) {
    this.path = path;
    this.read = read;
  }

  load(): Record<string, DocumentData> | null {
    if (!existsSync(this.path)) return null;
    return decodeWire(JSON.parse(readFileSync(this.path, 'utf8'))) as Record<string, DocumentData>;
  }

  saveSoon(): void {
    this.timer ??= setTimeout(() => this.save(), SAVE_DELAY_MS);
  }

  save(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    const draft = `${this.path}.new`;
    writeFileSync(draft, JSON.stringify(encodeWire(this.read())));
    renameSync(draft, this.path);
  }
}
