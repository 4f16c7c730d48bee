import type { LocalConnection } from './LocalConnection';

/** What the app tells about itself is worth a try, never a failure. */
export const tellServices = (connection: LocalConnection, path: '/events' | '/reports', body: object): void =>
  void connection.post(path, body).catch(() => undefined);
