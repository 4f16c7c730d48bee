import { startApp } from './harness/startApp';

const app = startApp();

test('somebody signs in and is remembered after a restart', async () => {
  const phone = await app.openPhone(null);
  await phone.tap('I already have an account');
  await phone.tap('Continue with email');
  await phone.write('Email', 'selma@virel.example');
  await phone.write('Password', 'practice');
  await phone.tap('Log in');
  await phone.sees('Community');
  await phone.restartApp();
  await phone.sees('Community');
});
