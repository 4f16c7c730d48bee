import { openGift } from './harness/openGift';
import type { Phone } from './harness/Phone';
import { startApp } from './harness/startApp';

const app = startApp();

const MINUTE = 60_000;

async function takePledge(phone: Phone) {
  for (const promise of [/^Teamwork:/, /^Respect:/, /^Fair Play:/, /^Accountability:/]) {
    await phone.tap(promise, 'checkbox');
  }
  await phone.tap('Accept and begin');
}

test('a user forms a team, a friend joins, and the quest starts by itself', async () => {
  const paolo = await app.openPhone('P', { hasMovableClock: true });
  await paolo.tap('Close and save studio');
  await paolo.sees("That's a wrap!");
  await paolo.restartApp();
  await paolo.tap('Discover');
  await paolo.tap(/^Lantern Walk/);
  await paolo.tap('Start this quest');
  await takePledge(paolo);
  await paolo.tap(/^Create a new team/, 'radio');
  await paolo.tap('Continue');
  await paolo.page.getByRole('searchbox', { name: 'Search friends' }).fill('amara');
  await paolo.tap('Amara Okoye', 'checkbox');
  await paolo.tap('Create team');
  await paolo.sees('Reserved time for invitations');

  const amara = await app.openPhone('A');
  await amara.tap(/^Community/);
  await amara.tap(/^Notifications/);
  await amara.page
    .getByRole('button', { name: /^Paolo .* invited you to join their quest team/ })
    .first()
    .click();
  await amara.sees('Paolo Ferrante invited you to join this team.');
  await amara.tap('Join team');
  await takePledge(amara);
  await amara.sees('You have joined the team!');
  await amara.sees('Starting in');

  await app.moveTime(15_000);
  await paolo.sees('Starting in');
  await app.moveTime(MINUTE);
  await paolo.sees('Ending in');
  await paolo.sees('Amara Okoye');
  await paolo.tap('Back');
  await paolo.sees('Discover');
});

test('a clap for a team mate counts once; who leaves the team can take on another quest', async () => {
  const selma = await app.openPhone('S');
  await selma.openLink('/quests/pass-selma');
  const clap = selma.page.getByRole('button', { name: /^Clap for .*, \d+ so far/ }).first();
  const label = (await clap.getAttribute('aria-label')) ?? '';
  const clapped = label.replace(/\d+(?= so far)/, (count) => String(Number(count) + 1));
  await clap.click();
  await selma.sees(clapped, 'button');
  await selma.settles();
  await selma.openLink('/quests/pass-selma');
  await selma.sees(clapped, 'button');

  await selma.openLink('/quests/past-24');
  await selma.sees('Incomplete');
  await selma.tap('Info');
  await selma.sees('Rewards');
  await selma.seesNo('Leave team');

  await selma.openLink('/quests/pass-selma');
  await selma.tap('Info');
  await selma.tap('Leave team');
  await selma.tap('Leave');
  await selma.sees('You have left this quest team.');
  await openGift(selma);
  await selma.tap('Discover');
  await selma.tap(/^The Ten-Minute Duet/);
  await selma.tap('Start this quest');
  await takePledge(selma);
  await selma.tap(/^Join a team/, 'radio');
  await selma.tap('Continue');
  await selma.sees('joined the team');
  await selma.tap('Back');
  await selma.sees('Discover');
});
