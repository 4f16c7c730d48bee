/*
 * Runs the shared tests of files with the real storage kit and a local server that imitates the
 * hosted one. An upload is taken apart and remembered, the answer describes it, and the kit builds
 * the download address from that. The download then returns the remembered type and content.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { initializeApp } from 'firebase/app';
import * as kit from 'firebase/storage';
import { firebaseFiles } from '@/platform/firebase/firebaseFiles';
import { FIREBASE_CONFIG } from './FIREBASE_CONFIG';
import { filesContract } from './filesContract';

/** Stores one file and answers like the hosted storage, whose emulator isn't available everywhere. */
let file = { type: '', content: '' };
const server = createServer(async (request, response) => {
  const { searchParams } = new URL(request.url ?? '', 'http://storage');
  // The kit's download addresses carry "alt", which tells them from requests about the file's
  // description.
  if (searchParams.has('alt')) {
    response.setHeader('content-type', file.type).end(file.content);
    return;
  }
  if (request.method === 'POST') {
    // Of the matched parts, the type in the description is skipped and the one above the content
    // is used. A picture uploaded as image/png gives the type "image/png" and the content
    // "picture". If the body doesn't match, both are empty.
    let body = '';
    for await (const part of request) body += part;
    // The body has a description and the content, each between separator lines.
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

/**
 * Each port needs an app with a name of its own, because the storage and its address belong to the
 * app.
 */
const filesAt = (port: number, name: string) => {
  const storage = kit.getStorage(initializeApp(FIREBASE_CONFIG, name));
  kit.connectStorageEmulator(storage, '127.0.0.1', port);
  // The kit would otherwise repeat an unanswered upload for minutes, far longer than a test may
  // take.
  storage.maxUploadRetryTime = 100;
  return firebaseFiles(FIREBASE_CONFIG, async () => ({ ...kit, default: kit, storage }));
};

describe('the hosted storage’s kit', () => {
  filesContract(async () => {
    // A server can't listen twice, so this works only as long as the shared tests open their place
    // once.
    await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
    const { port } = server.address() as AddressInfo;
    return { files: filesAt(port, 'reached'), url: `http://127.0.0.1:${port}` };
  });

  test('an upload that nobody answers is "unavailable"', async () => {
    const upload = filesAt(9, 'unreachable').upload('userAvatars/selma/one.png', 'data:image/png,picture');
    await expect(upload).rejects.toMatchObject({ name: 'ServiceError', code: 'unavailable' });
  });
});
