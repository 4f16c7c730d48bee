import type { Publication } from '@/platform/messaging/Messaging';
import type { Accounts } from './auth/Accounts';
import type { Clock } from './Clock';
import type { Control } from './control/Control';
import type { DocumentStore } from './database/DocumentStore';
import type { FunctionHandlers } from './functions/FunctionRegistry';
import type { Outbox } from './mail/Outbox';
import type { Push } from './mail/Pushes';
import type { StreamHandler } from './socket/Streams';

/** What every part of the services works with. Each part keeps its own state, so that a process can run several. */
export interface Services {
  clock: Clock;
  store: DocumentStore;
  accounts: Accounts;
  outbox: Outbox;
  control: Control;
  /** Sends a push notification. */
  push(uid: string, push: Push): void;
  /** The address under which the services answer. */
  url(): string;
  log(text: string): void;
  registerFunctions(handlers: FunctionHandlers): void;
  registerStream(kind: string, handler: StreamHandler): void;
  /** Sends a message on a channel in somebody's name, as only the services may. */
  publish(publisher: string, publication: Publication, isSignal?: boolean): void;
  /** Names who carries the messages out; the messaging service does so when it starts. */
  registerPublisher(publish: Services['publish']): void;
}
