import type { IncomingMessage } from 'node:http';

const LOCAL_NAMES = new Set(['localhost', '127.0.0.1', '[::1]']);
const LOCAL_ADDRESSES = new Set(['127.0.0.1', '::1', '::ffff:127.0.0.1']);

const nameOf = (address: string): string => {
  try {
    return new URL(address).hostname;
  } catch {
    return '';
  }
};

/** Pages may call from other ports of this machine, such as a development server, or from the host that serves them. */
export function isKnownOrigin(request: IncomingMessage): boolean {
  const { origin, host } = request.headers;
  return (
    origin === undefined || LOCAL_NAMES.has(nameOf(origin)) || origin.replace(/^https?:\/\//, '') === host
  );
}

/** The host name is checked too, since any site can point its own name at this machine. */
export const isFromThisMachine = (request: IncomingMessage): boolean =>
  LOCAL_ADDRESSES.has(request.socket.remoteAddress ?? '') &&
  LOCAL_NAMES.has(nameOf(`http://${request.headers.host}`)) &&
  isKnownOrigin(request);
