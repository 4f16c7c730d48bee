import { startApp } from './harness/startApp';

const app = startApp();

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/** Noon of a coming Wednesday: the three days lie in one week, and midnight is far. */
function getNoon(): number {
  const now = new Date();
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + 10 - now.getDay(), 12).getTime();
}

/** A moment as the services read it. */
const at = (time: number) => ({ $date: time });

const write = (documents: Record<string, object>) =>
  app.control('write', {
    writes: Object.entries(documents).map(([path, data]) => ({
      kind: 'set',
      path,
      data,
      merge: true,
    })),
  });

/** Noor has practised for two days. Today brings the third, the week's goal, and enough XP for the next room. */
async function prepare(now: number): Promise<void> {
  const { timeZone } = new Intl.DateTimeFormat().resolvedOptions();
  const days = [now - 2 * DAY, now - DAY].map((time) => ({
    ...{ authorId: 'noor', tag: 'piano', isPrivate: false, totalMinutes: 10, xpCount: 4, timeZone },
    timeCreated: at(time),
  }));
  await write({
    'users/noor': {
      ...{ username: 'noor', onboardPlayerState: 7, onboardingJourney: [], hasPublicStudio: true },
      ...{ goalCount: 3, xpCount: 40, streakCount: 2, totalDayCount: 2 },
    },
    'studios/yesterday': { ...days[1], isEnded: true, isReady: true, timeEnded: at(now - DAY) },
    'users/noor/user_studios_played/before': { ...days[0], studioId: 'before' },
    'users/noor/user_studios_played/yesterday': { ...days[1], studioId: 'yesterday' },
  });
}

/** The channel on which the studio is heard, as soon as it is. */
async function waitForVoice(): Promise<string> {
  for (;;) {
    const { voice } = await app.control('received', {});
    const channel = voice.at(-1)?.channel;
    if (channel) return channel;
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
}

test('a long studio is celebrated page by page; the dashboard and the practice log agree', async () => {
  const noon = getNoon();
  await app.control('clock', { now: noon });
  await prepare(noon);
  const phone = await app.openPhone('N', { hasMovableClock: true });
  await phone.tap('Create studio');
  await phone.tap('Open public studio');
  await phone.sees('Now practicing');
  const channel = await waitForVoice();
  const listener = { tag: 'violin', isEnded: false, isPreview: false, commentCount: 1, reactionCount: 0 };
  await write({
    [`studios/${channel.replace('studio.', '')}/listeners/amara`]: {
      ...listener,
      timeCreated: at(noon),
    },
  });
  await phone.page.waitForTimeout(2000);
  for (let passed = 0; passed < 21 * MINUTE; passed += MINUTE / 3) {
    await app.moveTime(MINUTE / 3);
    await phone.page.waitForTimeout(500); // time to be heard: a silent minute would start a break
  }
  await phone.tap('Close studio');
  await phone.page.getByRole('dialog').getByRole('button', { name: 'Close studio' }).click();
  await phone.sees("That's a wrap!");
  for (const title of [
    'We loved it.',
    '3 day streak',
    'Goal reached!',
    'Personal Record',
    'You upgraded your room!',
  ]) {
    await phone.tap('Continue');
    await phone.sees(title);
  }
  await phone.tap('Continue');
  await phone.tap('A treasure chest!');
  await phone.sees('5 tokens');
  await phone.tap('Continue');
  await phone.sees('1 bouquet');
  await phone.tap('Continue');
  // On a busy machine a little more time passes.
  await phone.sees(/^4[1-3]m, played this week, 3 days$/, 'button');
  await phone.sees('5 tokens', 'button');
  await phone.tap(/played this week/);
  await phone.sees(/^Studio, .*, 2[1-3]m$/, 'button');
});
