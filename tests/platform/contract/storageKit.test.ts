import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { initializeApp } from 'firebase/app';
import * as kit from 'firebase/storage';
import { firebaseFiles } from '@/platform/firebase/firebaseFiles';
import { FIREBASE_CONFIG } from './FIREBASE_CONFIG';
import { filesContract } from './filesContract';

/** Keeps one file, in the words of the hosted storage: its own emulator isn't to be had everywhere. */
let file = { type: '', content: '' };
const server = createServer(async (request, response) => {
  const { searchParams } = new URL(request.url ?? '', 'http://storage');
  if (searchParams.has('alt')) {
    response.setHeader('content-type', file.type).end(file.content);
    return;
  }
  if (request.method === 'POST') {
    let body = '';
    for await (const part of request) body += part;
    // A description and the content, each between lines of its own.
    const [, , type = '', content = ''] =
      /contentType":"([^"]+).*?Content-Type: (\S+)\r\n\r\n(.*)\r\n--/s.exec(body) ?? [];
    file = { type, content };
  }
  response.setHeader('content-type', 'application/json');
  response.end(
    JSON.stringify({ name: 'one', bucket: FIREBASE_CONFIG.storageBucket, downloadTokens: 'token' }),
  );
});
afterAll(() => server.close());

describe('the hosted storage’s kit', () => {
  filesContract(async () => {
    await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
    const { port } = server.address() as AddressInfo;
    const storage = kit.getStorage(initializeApp(FIREBASE_CONFIG));
    kit.connectStorageEmulator(storage, '127.0.0.1', port);
    const files = firebaseFiles(FIREBASE_CONFIG, async () => ({ ...kit, default: kit, storage }));
    return { files, url: `http://127.0.0.1:${port}` };
  });
});
