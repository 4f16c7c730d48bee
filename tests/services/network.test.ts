import { once } from 'node:events';
import { createServer } from 'node:net';
import { signIn, start } from './support/device';

const isTaken = { code: 'EADDRINUSE' };

test('phones on the network share the services of this computer, and nobody else gets their port', async () => {
  const services = await start({ network: true });
  const { url } = services;
  // A computer without a network has only its own address.
  const { networkUrl = url.replace('localhost', '127.0.0.1') } = services;
  const port = Number(new URL(url).port);
  await expect(start({ port })).rejects.toMatchObject(isTaken);

  const [computer, phone] = [await signIn(url, 'selma'), await signIn(networkUrl, 'amara')];
  const pushed = new Promise((onData) =>
    phone.connection.openStream('push', {
      params: () => ({}),
      onConnected: () => void computer.control('push', { userId: 'amara', title: 'Hello', body: '' }),
      onData,
    }),
  );
  expect(await pushed).toMatchObject({ title: 'Hello' });
  await services.close();

  const other = createServer().listen(port, new URL(networkUrl).hostname);
  await once(other, 'listening');
  await expect(start({ port, network: true })).rejects.toMatchObject(isTaken);
  other.close();
  await start({ port });
});
