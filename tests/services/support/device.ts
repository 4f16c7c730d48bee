import { WebSocket } from 'ws';
import { LocalConnection } from '@/platform/local/LocalConnection';
import { localAuth } from '@/platform/local/localAuth';
import { localDatabase } from '@/platform/local/localDatabase';
import { localFunctions } from '@/platform/local/localRequests';
import { encodeWire } from '@/platform/local/wire';
import type { KeyValueStorage } from '@/platform/storage/KeyValueStorage';
import { type RunningServices, type ServicesOptions, startServices } from '../../../services/startServices';

/** As in a browser, closing it too early throws nothing. */
class BrowserSocket extends WebSocket {
  constructor(url: string) {
    super(url);
    this.on('error', () => undefined);
  }
}
Object.assign(globalThis, { WebSocket: BrowserSocket });

/** 16 September 2026, a Wednesday, at noon UTC. */
export const NOON = Date.UTC(2026, 8, 16, 12);

export const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Waits almost as long as a test may take, since a busy machine is slow. */
export async function until(isTrue: () => boolean | Promise<boolean>): Promise<void> {
  const end = Date.now() + 50_000;
  while (!(await isTrue())) {
    if (Date.now() > end) throw new Error('The condition was never met');
    await wait(20);
  }
}

const running: RunningServices[] = [];
const connections: LocalConnection[] = [];

afterAll(async () => {
  for (const connection of connections) connection.disconnect();
  await Promise.all(running.map((services) => services.close()));
});

/**
 * Starts the services in this process, with a clock of their own. With `hasLife` it only moves when it is set:
 * what seeded people do depends on the time, and so is the same in every run.
 */
export async function start(options: Partial<ServicesOptions> = {}): Promise<RunningServices> {
  const startedAt = Date.now();
  const now = () => NOON + (options.hasLife ? 0 : Date.now() - startedAt);
  const services = await startServices({ port: 0, now, ...options });
  running.push(services);
  return services;
}

export function memoryStorage(): KeyValueStorage {
  const items = new Map<string, string>();
  return {
    getItem: async (key) => items.get(key) ?? null,
    setItem: async (key, value) => void items.set(key, value),
    removeItem: async (key) => void items.delete(key),
  } as KeyValueStorage;
}

const toWrite = ([path, data]: [string, object]) => {
  return { kind: 'set', path, data: encodeWire(data), merge: true };
};

/** The device of one user, with the app's own adapters. Any number of devices can run side by side. */
export function device(url: string, storage = memoryStorage()) {
  const connection = new LocalConnection(url);
  connections.push(connection);
  return {
    connection,
    storage,
    auth: localAuth(connection, storage, async () => null),
    database: localDatabase(connection),
    functions: localFunctions(connection),
    call: <T>(name: string, request: object = {}) => connection.post<T>(`/functions/${name}`, request),
    control: <T>(action: string, request: object = {}) => connection.post<T>(`/control/${action}`, request),
    /** Adds fields to documents, whoever may write them. */
    write: (documents: Record<string, object>) =>
      connection.post('/control/write', { writes: Object.entries(documents).map(toWrite) }),
  };
}

export type Device = ReturnType<typeof device>;

/** Signs in a seeded user. */
export async function signIn(url: string, uid: string): Promise<Device> {
  const own = device(url);
  await own.auth.signIn(`${uid}@virel.example`, 'practice');
  return own;
}
