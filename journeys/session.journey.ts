import { startApp } from './harness/startApp';

const app = startApp();

test('somebody signs in, is remembered after a restart and leaves nothing behind', async () => {
  const phone = await app.openPhone(null);
  await phone.tap(/^Selma/);
  await phone.sees(/^Hello/);
  await phone.page.screenshot({ path: '/tmp/in.png' });
  await phone.restartApp();
  await phone.sees(/^Hello/);
  await phone.tap('Sign out');
  await phone.sees('Virel');
});
