import { startApp } from './harness/startApp';

const app = startApp();

test('a new bio stays; one that cannot be stored leaves the old one, and says so', async () => {
  const phone = await app.openPhone('A');
  await phone.openLink('/users/me');
  await phone.tap('Edit');
  await phone.write('Bio', 'Scales before breakfast.');
  await phone.tap('Save');
  await phone.sees('Profile updated.');
  await phone.openLink('/users/me');
  await phone.sees('Scales before breakfast.');

  await app.control('fault', { target: 'write users/*', fail: 'internal' });
  await phone.tap('Edit');
  await phone.write('Bio', 'Never mind.');
  await phone.tap('Save');
  await phone.sees('Unable to update your profile');
  await phone.sees('Scales before breakfast.');
  await app.control('clearFaults', {});
});
