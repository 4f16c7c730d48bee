import { MINUTE } from '@/format/durations';
import { openGift } from './harness/openGift';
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
  await app.control('fault', { target: 'write reports/*', fail: 'internal' });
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
  await amara.hears('Please choose a date');
  for (const field of ['Choose a date', 'Select time']) {
    await amara.tap(field);
    await amara.page.getByRole('dialog', { name: field }).getByRole('button', { name: 'Confirm' }).click();
    await amara.sees(new RegExp(`^${field}: `), 'button');
  }
  await amara.write('Duration (minutes)', '7.5');
  await amara.tap('Submit');
  await amara.sees('Request submitted!');
});

test('notifications lead to what they are about, and a follower can be followed back from there', async () => {
  const selma = await app.openPhone('S');
  await openGift(selma);
  const openNews = async () => {
    await selma.restartApp();
    await selma.tap(/^Community/);
    await selma.tap(/^Notifications/);
  };
  for (const [news, page] of [
    [/^Aroha .* invited you to join their quest team/, 'The Ten-Minute Duet'],
    [/^Paolo Ferrante accepted your invitation/, 'Bow & Beyond'],
    [/^Hannah Weiss responded to you/, 'Johann Sebastian Bach'],
    [/^Hannah Weiss followed you!/, '@hannahweiss'],
  ] as const) {
    await openNews();
    await selma.page.getByRole('button', { name: news }).click({ position: { x: 20, y: 20 } });
    await selma.sees(new RegExp(`^${page}$`));
  }
  await openNews();
  const followBack = selma.page
    .getByRole('button', { name: /^Hannah Weiss followed you!/ })
    .getByRole('button', { name: 'Follow back, Hannah Weiss', exact: true });
  await followBack.click();
  await selma.sees("You're now friends with Hannah Weiss.");
  await selma.tap('Back');
  await selma.tap(/^Notifications/);
  await selma.sees(/^Hannah Weiss followed you!/);
  await followBack.waitFor({ state: 'hidden' });
});

test('the practice reminder keeps its hour on a flight, and comes on the chosen days until it is switched off', async () => {
  const amara = await app.openPhone('A');
  const openPreferences = async () => {
    for (const name of [/^Community/, /^Notifications/, 'Settings']) await amara.tap(name);
  };
  await openPreferences();
  await amara.tap('Push notifications', 'switch');
  await amara.tap('Practice reminder', 'switch');
  await amara.tap(/^Reminder time, /);
  for (const day of ['Tuesday', 'Thursday', 'Saturday', 'Sunday']) await amara.tap(day, 'switch');
  await amara.page.getByRole('switch', { name: 'Sunday', checked: true }).waitFor();
  const label = await amara.page.getByRole('button', { name: /^Reminder time, / }).getAttribute('aria-label');

  const browser = await amara.page.context().newCDPSession(amara.page);
  for (const timezoneId of ['Asia/Tokyo', '']) {
    await amara.setInFront(false);
    await browser.send('Emulation.setTimezoneOverride', { timezoneId });
    await amara.setInFront(true);
    await amara.settles();
    await amara.sees(label ?? '', 'button');
  }

  const today = new Date(`${new Date().toDateString()} ${label?.replace('Reminder time, ', '')}`);
  const count = async () => {
    const { outbox } = await app.control('received', {});
    return outbox.filter(({ text }) => text.startsWith('Practice reminder')).length;
  };
  const countOn = async (day: number) => {
    await amara.settles();
    const before = await count(); // today's, if it is that time just now
    const due = new Date(today);
    due.setDate(today.getDate() + day); // not 24 hours later where the clocks change
    await app.control('clock', { now: due.getTime() + MINUTE });
    return (await count()) - before;
  };
  expect(await countOn(1)).toBe(1);

  await app.restartServices();
  await amara.restartApp();
  await openPreferences();
  expect(await countOn(2)).toBe(1);
  const isStored = amara.page.waitForResponse(
    (answer) => answer.ok() && Boolean(answer.request().postData()?.includes('"isPracticePing":false')),
  );
  await amara.tap('Practice reminder', 'switch');
  await amara.seesNo(/^Reminder time/);
  await isStored;
  expect(await countOn(3)).toBe(0);
});
