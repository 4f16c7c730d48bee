import type { IncomingMessage } from 'node:http';

/** `new URL` would throw on some paths that clients can send, such as "//". */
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
