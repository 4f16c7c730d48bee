import { startApp } from './harness/startApp';

const app = startApp();

test('somebody signs in and is remembered after a restart', async () => {
  const phone = await app.openPhone(null);
  await phone.tap(/^Selma/);
  await phone.sees('Community');
  await phone.restartApp();
  await phone.sees('Community');
});
