import { readFile, stat } from 'node:fs/promises';
import { extname, join, normalize, sep } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { GetHandler, Page } from './Call';

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.m4a': 'audio/mp4',
  '.map': 'application/json',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.otf': 'font/otf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.wav': 'audio/wav',
  '.webp': 'image/webp',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
};

const COMPRESSIBLE = /^text\/|json|svg|wasm|ttf|otf/;
const HASHED_NAME = /[.-][0-9a-f]{32}\./;
const compress = promisify(gzip);

/** Serves the built app. A path that isn't a file is one of the app's screens, so it gets index.html. */
export function serveFolder(root: string): GetHandler {
  const compressed = new Map<string, { changed: number; body: Buffer }>();

  const readPage = async (path: string, acceptsGzip: boolean): Promise<Page | null> => {
    const file = await stat(path).catch(() => null);
    if (!file?.isFile()) return null;
    const type = TYPES[extname(path)] ?? 'application/octet-stream';
    const headers = {
      'cache-control': HASHED_NAME.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
    };
    if (!acceptsGzip || !COMPRESSIBLE.test(type)) return { type, headers, body: await readFile(path) };
    let entry = compressed.get(path);
    if (entry?.changed !== file.mtimeMs) {
      entry = { changed: file.mtimeMs, body: await compress(await readFile(path)) };
      compressed.set(path, entry);
    }
    return {
      type,
      body: entry.body,
      headers: { ...headers, 'content-encoding': 'gzip', vary: 'accept-encoding' },
    };
  };

  return async ({ path: asked, request }) => {
    const path = normalize(join(root, asked));
    if (path !== normalize(root) && !path.startsWith(normalize(root + sep))) return null;
    const acceptsGzip = /\bgzip\b/.test(String(request.headers['accept-encoding'] ?? ''));
    const page = await readPage(path, acceptsGzip);
    if (page || extname(path) in TYPES) return page;
    return readPage(join(root, 'index.html'), acceptsGzip);
  };
}
