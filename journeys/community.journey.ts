import { startApp } from './harness/startApp';

const app = startApp();

test('somebody new is found, followed, and blocked', async () => {
  const amara = await app.openPhone('A');
  await amara.tap('Discover');
  await amara.tap('Search');
  await amara.page.getByRole('searchbox', { name: 'Search' }).fill('isla');
  await amara.tap(/^Isla Campbell,/);
  await amara.tap('Follow Isla Campbell');
  await amara.sees('Following Isla Campbell', 'button');
  await amara.sees(/^Studio notifications from Isla Campbell/, 'button');
  await amara.tap('Back');
  await amara.tap(/^Isla Campbell,/);
  await amara.sees('Following Isla Campbell', 'button');

  await amara.tap('More');
  await amara.tap('Block');
  await amara.page.getByRole('button', { name: 'Block', exact: true }).last().click();
  await amara.sees('@islacampbell is blocked');
  await amara.tap('View profile');
  await amara.sees('Blocked, Isla Campbell', 'button');
});

test('an activity of a friend gets one clap, for good', async () => {
  const amara = await app.openPhone('A');
  await amara.tap(/^Community/);
  await amara.sees('Recently active');
  const clap = amara.page.locator('[aria-label^="Clap "]:not([aria-selected="true"])');
  const [name = '', before] = (await clap.first().getAttribute('aria-label'))?.match(/^.*?(\d+)/) ?? [];
  await clap.first().click();
  const after = `${name.replace(/\d+$/, '')}${Number(before) + 1} so far`;
  const clapped = amara.page.locator(`[aria-label="${after}"][aria-selected="true"]`);
  await clapped.first().waitFor();
  await clapped.first().click({ force: true });
  await amara.settles();
  await amara.restartApp();
  await amara.tap(/^Community/);
  await clapped.first().waitFor();
});

test('an activity opens its studio, with the date in the player’s time zone', async () => {
  const amara = await app.openPhone('A');
  await amara.tap(/^Community/);
  await amara.page
    .getByRole('button', { name: /played in a studio/ })
    .first()
    .click();
  await amara.sees(/^[A-Z][a-z]+ \d+, \d{4} • \d+:\d\d [ap]m$/);
  await amara.sees('Playlist');
  await amara.tap('Back');
  await amara.sees('Recently active');
});

test('every tab gives a newcomer something to begin with', async () => {
  const noor = await app.openPhone('N');
  for (const step of ['Continue', "I don't play an instrument"]) await noor.tap(step);
  await noor.tap('Get feedback', 'checkbox');
  await noor.tap('Continue');
  await noor.sees('Great! We can help with that.');
  for (const step of ['Continue', 'Sounds fun!', 'Not now']) await noor.tap(step);
  await noor.sees('Explore live studios');
  await noor.tap('Me');
  await noor.tap('Start demo studio');
  await noor.sees('Welcome to your studio');
  await noor.tap('Back');
  await noor.tap(/^Community/);
  await noor.sees('Make some new friends!');
  await noor.tap('Explore people');
  await noor.seesNo('Make some new friends!');
  await noor.page.goBack();
  await noor.tap('Discover');
  await noor.sees('Meet other Music players');
  await noor.tap('See all, Meet other Music players');
  await noor.sees('New to Virel');
});
