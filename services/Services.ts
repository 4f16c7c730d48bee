import type { Accounts } from './auth/Accounts';
import type { Clock } from './Clock';
import type { Control } from './control/Control';
import type { DocumentStore } from './database/DocumentStore';
import type { Events } from './Events';
import type { FunctionRegistry } from './functions/FunctionRegistry';
import type { Outbox } from './mail/Outbox';
import type { Pushes } from './mail/Pushes';
import type { Channels } from './messaging/Channels';
import type { RecurringJobs } from './RecurringJobs';
import type { Streams } from './socket/Streams';

/** What all parts of the services share. Nothing is global, so that one process can run several instances. */
export interface Services {
  clock: Clock;
  store: DocumentStore;
  jobs: RecurringJobs;
  events: Events;
  accounts: Accounts;
  outbox: Outbox;
  pushes: Pushes;
  channels: Channels;
  functions: FunctionRegistry;
  streams: Streams;
  /** The studios whose players are connected to the sound. */
  onAir: Set<string>;
  control: Control;
  /** A function, since the port is only known once the server listens. */
  url(): string;
  log(text: string): void;
}
