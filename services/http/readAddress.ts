import type { IncomingMessage } from 'node:http';

/** Path and query of a request. `new URL` would throw at some of what a client may send, such as "//". */
export function readAddress({ url = '' }: IncomingMessage): { path: string; query: URLSearchParams } {
  const [, path = '', query = ''] = /^([^?]*)\??(.*)$/s.exec(url) ?? [];
  return { path: decodePath(path), query: new URLSearchParams(query) };
}

function decodePath(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}
