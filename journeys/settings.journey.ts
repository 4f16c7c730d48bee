import { startApp } from './harness/startApp';

const app = startApp();

test('a report that could not be sent keeps its text, and arrives at the second try', async () => {
  const amara = await app.openPhone('A');
  await amara.openLink('/users/hannah');
  await amara.tap('More');
  await amara.tap('Report');
  await amara.sees('Tell us why you’d like to report this user.');
  await amara.tap('Spam');
  await amara.write('Description', 'Sells strings in every studio');
  await app.control('fault', { target: 'write reports', fail: 'internal' });
  await amara.tap('Send report');
  await amara.sees('Unable to send your report. Please try again.');
  await app.control('clearFaults', {});
  await amara.sees('Sells strings in every studio');
  await amara.tap('Send report');
  await amara.sees('Your report was sent');
  await amara.sees('More', 'button');
});

test('a lost studio is reported with its day, time and length, if it was long enough to count', async () => {
  const amara = await app.openPhone('A');
  await amara.tap(/^Live tab/);
  await amara.tap('Settings drawer');
  await amara.tap('Product support');
  await amara.tap('Report lost Studio');
  await amara.write('Duration (minutes)', '4');
  await amara.tap('Submit');
  await amara.sees(/^Please note that only studios/);
  await amara.tap('OK');
  for (const field of ['Choose a date', 'Select time']) {
    await amara.tap(field);
    await amara.page.getByRole('dialog', { name: field }).getByRole('button', { name: 'Confirm' }).click();
    await amara.sees(new RegExp(`^${field}: `), 'button');
  }
  await amara.write('Duration (minutes)', '7.5');
  await amara.tap('Submit');
  await amara.sees('Request submitted!');
});

test('news lead to what they are about, and a follower is followed back from there', async () => {
  const selma = await app.openPhone('S');
  for (const button of ['See rewards', 'Continue', 'Sweet!']) await selma.tap(button);
  const openNews = async () => {
    await selma.restartApp();
    await selma.tap('Community');
    await selma.tap('Notifications');
  };
  for (const [news, page] of [
    [/^Aroha .* invited you to join their quest team/, 'The Ten-Minute Duet'],
    [/^Paolo Ferrante accepted your invitation/, 'Bow & Beyond'],
    [/^Hannah Weiss responded to you/, 'Johann Sebastian Bach'],
    [/^Hannah Weiss followed you!/, '@hannahweiss'],
  ] as const) {
    await openNews();
    await selma.page.getByRole('button', { name: news }).click({ position: { x: 20, y: 20 } });
    await selma.sees(page);
  }
  await openNews();
  await selma.page.getByRole('button', { name: 'Follow back', exact: true }).first().click();
  await selma.sees("You're now friends with Hannah Weiss.");
});
