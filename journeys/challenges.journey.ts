import { startApp } from './harness/startApp';

const app = startApp();

test('somebody joins the challenge, finds its card changed, and begins to practise', async () => {
  const phone = await app.openPhone('Oskar Lindqvist');
  await phone.tap(/^Community/);
  await phone.tap('Join challenge');
  await phone.sees("You're in!");
  await phone.tap('Got it');
  await phone.sees('Open a public studio or join a studio to earn XP');
  await phone.tap('Back');
  await phone.tap(/^Long Evenings, .* left/);

  await phone.tap('Practice');
  await phone.tap('Open public studio');
  await phone.sees('Close studio', 'button');
});

test('the board of listening goes on past its first page', async () => {
  const phone = await app.openPhone('S');
  await phone.openLink('/challenges/long-evenings');
  await phone.sees(/^You are \d+(st|nd|rd|th) on the leaderboard$/);
  await phone.tap(/^Select instrument/, 'combobox');
  await phone.tap('Listening', 'radio');
  await phone.scrollTo(/^45$/);
});
