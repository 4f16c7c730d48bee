import { PEOPLE } from '../services/seed/people';
import { endStudio } from './harness/endStudio';
import { eventually } from './harness/eventually';
import { openGift } from './harness/openGift';
import type { Phone } from './harness/Phone';
import { startApp } from './harness/startApp';

const app = startApp();

/** As far as the invitations. */
async function setUp(player: Phone) {
  await player.tap('Create studio');
  await player.tap('Perform', 'tab');
  await player.tap('Get started');
  await player.write('Headline', 'For my teacher');
  await player.tap('Next');
  await player.tap('Add a piece or technique');
  await player.page.getByRole('searchbox', { name: 'Search music or techniques' }).fill('Clair de lune');
  await player.page
    .getByRole('button', { name: /^Clair de lune/i })
    .first()
    .click();
  await player.tap('Next');
}

async function perform(player: Phone) {
  await player.tap("I'm ready");
  await player.tap('Start performing');
  await player.sees('Now performing');
  await player.sees('Boost');
}

async function end(player: Phone) {
  await endStudio(player);
  await player.sees('That was fast!');
}

/** Who has been asked to join since the services began. */
async function invited() {
  const { outbox } = await app.control('received', {});
  return outbox.filter(({ text }) => text.includes('invited you')).map(({ to }) => to);
}

test('a performance for a friend, and another for everybody who follows', async () => {
  const data = { isPushEnabled: true };
  const writes = PEOPLE.map(({ uid }) => ({ kind: 'update' as const, path: `users/${uid}`, data }));
  await app.control('write', { writes });
  const player = await app.openPhone('S');
  await openGift(player);
  await setUp(player);
  await player.tap('Amara Okoye', 'checkbox');
  await player.tap('Final review');
  await player.tap('For my teacher');
  await player.tap('Next');
  await player.tap('Next');
  await player.tap('Final review');
  await player.tap('1 invitation');
  await player.tap('Final review');
  await player.tap("I'm ready");
  // Both presses open the same performance, or there would be no pass left for the next one.
  const pressedAt = Date.now();
  await app.control('fault', { target: 'http-postStudioAction', fail: 'unavailable', isAfterwards: true });
  await player.tap('Start performing');
  await player.sees('Unable to open your studio. Please try again.');
  await player.page.waitForTimeout(Math.max(0, pressedAt + 16_000 - Date.now()));
  await app.control('clearFaults', {});
  await player.tap("I'm ready");
  await player.page.getByRole('dialog').getByText('1', { exact: true }).waitFor(); // of two passes
  await player.tap('Go back');
  await perform(player);
  await eventually(async () => expect(await invited()).toEqual(['amara']));

  const friend = await app.openPhone('A');
  await friend.tap(/^Live tab/);
  const first = friend.page.getByRole('button', { name: /'s .* studio/ }).first();
  await first.and(friend.page.getByRole('button', { name: /Selma Brandt/ })).waitFor();

  await end(player);
  await player.restartApp();
  await setUp(player);
  await player.tap('Select all');
  await player.tap('Final review');
  const label = await player.page.getByRole('button', { name: / invitations$/ }).getAttribute('aria-label');
  await perform(player);
  const expected = parseInt(label ?? '', 10);
  await eventually(async () => expect((await invited()).slice(1)).toHaveLength(expected));

  await end(player);
  await player.restartApp();
  await player.tap('Create studio');
  await player.tap('Perform', 'tab');
  await player.page.getByRole('button', { name: 'Get started', disabled: true }).waitFor();
});
