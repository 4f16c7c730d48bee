import type { LocalConnection } from './LocalConnection';

/** Best effort: what can't be delivered is dropped. */
export const tellServices = (connection: LocalConnection, path: '/events' | '/reports', body: object): void =>
  void connection.post(path, body).catch(() => undefined);
