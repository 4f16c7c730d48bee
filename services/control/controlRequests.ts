import type { DocumentData } from '@/platform/database/Database';
import type { FlagVariant } from '@/platform/flags/FlagService';
import type { WireWrite } from '@/platform/local/protocol';
import type { Publication } from '@/platform/messaging/Messaging';
import { ServiceError } from '@/platform/ServiceError';
import { decodeWrite } from '../database/databaseRequests';
import type { PostHandler } from '../http/Call';
import { dispatch } from '../http/dispatch';
import { isFromThisMachine } from '../http/localAccess';
import type { Push } from '../mail/Pushes';
import { setGoldenHour } from '../progress/goldenHour';
import type { Services } from '../Services';
import type { Fault } from './Faults';

/** Requests for tests, sent to `POST /control/{action}`. */
export interface ControlRequests {
  /** Sets the clock to a time (`now`, in milliseconds or as text), or moves it ahead by some milliseconds. */
  clock: { now?: number | string; ahead?: number };
  /** Without a variant, the flag is removed. */
  flag: { key: string; variant?: FlagVariant };
  /** Zero minutes end a running golden hour. */
  goldenHour: { minutes: number };
  fault: Fault;
  clearFaults: { target?: string };
  /** Writes documents without checking access. Triggers run as usual. The data is encoded by `encodeWire`. */
  write: { writes: WireWrite[] };
  /** Returns how many devices received it: those on which the user has the app open. */
  push: { userId: string } & Push;
  /** Sends a message, or a signal, as any user and without the checks for clients. */
  publish: { uid: string; publication: Publication; isSignal?: boolean };
  /** Returns what analytics, error reporting, the outbox and the voice service have received. */
  received: object;
  dropSockets: object;
  /** Saves a copy of all documents for `restore`. */
  snapshot: object;
  restore: object;
}

export function controlRequests(services: Services): PostHandler {
  const { channels, clock, control, jobs, outbox, pushes, store, streams } = services;
  let snapshot: Record<string, DocumentData> = store.dump();

  const act = dispatch<ControlRequests>({
    clock({ now, ahead = 0 }) {
      clock.moveTo((now === undefined ? clock.now() : new Date(now).getTime()) + ahead);
      jobs.planAgain();
      return { now: clock.now() };
    },
    flag({ key, variant }) {
      if (variant) control.flags[key] = variant;
      else delete control.flags[key];
    },
    goldenHour: ({ minutes }) => setGoldenHour(services, minutes),
    fault: (fault) => control.faults.add(fault),
    clearFaults: ({ target }) => control.faults.clear(target),
    write: ({ writes }) => store.write(writes.map(decodeWrite)),
    push: ({ userId, ...push }) => ({ devices: pushes.send(userId, push) }),
    publish: ({ uid, publication, isSignal }) =>
      isSignal ? channels.signal(uid, publication) : channels.publish(uid, publication),
    received: () => ({
      events: control.events,
      reports: control.reports,
      outbox: outbox.list(),
      voice: control.voice,
    }),
    dropSockets: () => streams.dropAll(),
    snapshot() {
      snapshot = store.dump();
    },
    restore() {
      control.faults.clear();
      store.load(snapshot);
      jobs.planAgain();
    },
  });

  return (call, body) => {
    if (!isFromThisMachine(call.request)) {
      throw new ServiceError('permission-denied', 'Only for tests on this machine.');
    }
    return act(call, body);
  };
}
