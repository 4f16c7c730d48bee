import type { DocumentStore } from '../database/DocumentStore';

export interface OutgoingMessage {
  kind: 'mail' | 'sms' | 'push';
  to: string;
  text: string;
  link?: string;
}

type SentMessage = OutgoingMessage & { timeCreated: Date };

const COLLECTION = 'outbox';

/** Nothing is really sent: mails and codes appear in the terminal and on the page "/outbox". */
export class Outbox {
  private readonly store: DocumentStore;
  private readonly now: () => Date;
  private readonly log: (text: string) => void;

  constructor(store: DocumentStore, now: () => Date, log: (text: string) => void) {
    this.store = store;
    this.now = now;
    this.log = log;
  }

  send(message: OutgoingMessage): void {
    this.store.add(COLLECTION, { ...message, timeCreated: this.now() });
    if (message.kind !== 'push') {
      this.log(`${message.kind} to ${message.to}: ${message.text}${message.link ? ` ${message.link}` : ''}`);
    }
  }

  list(): SentMessage[] {
    return this.store
      .find<SentMessage>({ collection: COLLECTION, orderBy: [['timeCreated', 'desc']], limit: 100 })
      .map(({ data }) => data);
  }
}
