import { startApp } from './harness/startApp';

const app = startApp();

test('a new musician says what they play and want, and stands on the tabs', async () => {
  const phone = await app.openPhone('Noor Haddad');
  await phone.sees('Welcome, Noor!');
  await phone.tap('Continue');

  await phone.sees("I don't play an instrument", 'button');
  await phone.tap('Violin', 'radio');
  await phone.tap('Next');

  for (const option of ['Make music friends', 'Practice more often', 'Get feedback']) {
    await phone.tap(option, 'checkbox');
  }
  expect(await phone.page.getByRole('checkbox', { name: 'Listen to others play' }).isDisabled()).toBe(true);
  await phone.tap('Continue');
  await phone.sees('Great! We can help with that.');
  await phone.tap('Continue');

  await phone.sees('3 days');
  await phone.tap('More days');
  await phone.tap('Set goal');
  await phone.sees('Practice to unlock goals');
  await phone.tap('Sounds fun!');
  await phone.tap('Allow notifications');
  await phone.sees('Community');
});
