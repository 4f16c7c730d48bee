import type { Functions } from '../functions/Functions';
import type { LocalConnection } from './LocalConnection';

export const localFunctions = (connection: LocalConnection): Functions => ({
  call: (name, request) => connection.post(`/functions/${encodeURIComponent(name)}`, request),
});
