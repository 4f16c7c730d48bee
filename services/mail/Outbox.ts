import type { DocumentStore } from '../database/DocumentStore';
import type { StoredUser } from '../records';

export interface OutgoingMessage {
  kind: 'mail' | 'sms' | 'push';
  to: string;
  text: string;
  link?: string;
}

type SentMessage = OutgoingMessage & { timeCreated: Date };

export const OUTBOX = 'outbox';
const MOST_SHOWN = 100;

/** Nothing is really sent: every message is a line in the terminal and on the page "/outbox". */
export class Outbox {
  private readonly store: DocumentStore;
  private readonly now: () => Date;
  private readonly log: (text: string) => void;
  /** The latest pushes, newest first. A large group's message alone makes hundreds, so they aren't stored. */
  private pushes: SentMessage[] = [];

  constructor(store: DocumentStore, now: () => Date, log: (text: string) => void) {
    this.store = store;
    this.now = now;
    this.log = log;
    store.watchLoads(() => {
      this.pushes = [];
    });
  }

  send(message: OutgoingMessage): void {
    const { kind, to, text, link } = message;
    const sent = { ...message, timeCreated: this.now() };
    const line = text.replaceAll(/\s+/g, ' ');
    if (kind === 'push') {
      this.log(`push to ${this.store.get<StoredUser>(`users/${to}`)?.name || to}: ${line}`);
      this.pushes.unshift(sent);
      this.pushes.length = Math.min(this.pushes.length, MOST_SHOWN);
      return;
    }
    this.store.add(OUTBOX, sent);
    this.log(`${kind} to ${to}: ${line}${link ? ` ${link}` : ''}`);
  }

  list(): SentMessage[] {
    const stored = this.store.all<SentMessage>(OUTBOX).map(({ data }) => data);
    return [...this.pushes, ...stored]
      .sort((a, b) => b.timeCreated.getTime() - a.timeCreated.getTime())
      .slice(0, MOST_SHOWN);
  }
}
