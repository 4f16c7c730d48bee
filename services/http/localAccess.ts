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

/** A page may call from this machine's other ports (a development server) and from where the services themselves serve it. */
export function isKnownOrigin(request: IncomingMessage): boolean {
  const { origin, host } = request.headers;
  return (
    origin === undefined || LOCAL_NAMES.has(nameOf(origin)) || origin.replace(/^https?:\/\//, '') === host
  );
}

/** The name is checked too, since any site may let its own name lead to this machine. */
export const isFromThisMachine = (request: IncomingMessage): boolean =>
  LOCAL_ADDRESSES.has(request.socket.remoteAddress ?? '') &&
  LOCAL_NAMES.has(nameOf(`http://${request.headers.host}`)) &&
  isKnownOrigin(request);
