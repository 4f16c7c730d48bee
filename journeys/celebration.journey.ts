import { endStudio } from './harness/endStudio';
import { eventually } from './harness/eventually';
import { playFor } from './harness/playFor';
import { startApp } from './harness/startApp';

const app = startApp();

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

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
    authorId: 'noor',
    tag: 'piano',
    isPrivate: false,
    totalMinutes: 10,
    xpCount: 4,
    timeZone,
    timeCreated: at(time),
  }));
  await write({
    'users/noor': {
      username: 'noor',
      onboardPlayerState: 7,
      onboardingJourney: [],
      hasPublicStudio: true,
      goalCount: 3,
      xpCount: 40,
      streakCount: 2,
      totalDayCount: 2,
      timeZone, // the app stores it too, but perhaps later than the studio opens
    },
    'studios/yesterday': { ...days[1], isEnded: true, isReady: true, timeEnded: at(now - DAY) },
    'users/noor/user_studios_played/before': { ...days[0], studioId: 'before' },
    'users/noor/user_studios_played/yesterday': { ...days[1], studioId: 'yesterday' },
  });
}

beforeAll(() => app.control('snapshot', {}));
afterEach(() => app.control('restore', {}));

/** The studio in which somebody plays, once the microphone is open. */
const findStudio = () =>
  eventually(async () => {
    const { voice } = await app.control('received', {});
    expect(voice.at(-1)?.event).toBe('unmuted');
    return voice.at(-1)?.channel.replace('studio.', '');
  });

test('a long studio is celebrated page by page, even if an update goes out meanwhile; the dashboard and the practice log agree', async () => {
  const noon = getNoon();
  await app.control('clock', { now: noon });
  await prepare(noon);
  const phone = await app.openPhone('N', { hasMovableClock: true });
  await phone.tap('Create studio');
  await phone.tap('Open public studio');
  await phone.sees('Now practicing');
  const studioId = await findStudio();
  const listener = { tag: 'violin', isEnded: false, isPreview: false, commentCount: 1, reactionCount: 0 };
  await write({
    [`studios/${studioId}/listeners/amara`]: { ...listener, timeCreated: at(noon) },
  });
  // An update removes the scripts of the app that is still open.
  await phone.page.route('**/*.js', (route) => route.fulfill({ status: 404 }));
  await playFor(21 * MINUTE, phone, app);
  await endStudio(phone);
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
  // On a busy machine a few more minutes pass.
  await phone.sees(/^4\dm, played this week, 3 days$/, 'button');
  await phone.sees('5 tokens', 'button');
  await phone.page.unroute('**/*.js');
  await phone.tap(/played this week/);
  await phone.sees(/^Studio, .*, 2\dm$/, 'button');
});

test('a studio over midnight goes on with the streak, and Back with the results', async () => {
  const evening = getNoon() + 12 * HOUR - 5 * MINUTE;
  await app.control('clock', { now: evening });
  await prepare(evening);
  const phone = await app.openPhone('N', { hasMovableClock: true });
  await phone.tap('Create studio');
  await phone.tap('Open public studio');
  await phone.sees('Now practicing');
  await playFor(8 * MINUTE, phone, app);
  await endStudio(phone);
  await phone.sees("That's a wrap!");
  for (const title of ['3 day streak', 'Goal reached!', 'Personal Record', 'A treasure chest!']) {
    await phone.page.keyboard.press('Escape');
    await phone.sees(title);
  }
  await phone.page.keyboard.press('Escape');
  await phone.sees(/^\d+m, played this week, 3 days$/, 'button');
});

test('a studio that ended while the phone slept is celebrated in full', async () => {
  const noon = getNoon();
  await app.control('clock', { now: noon });
  await prepare(noon);
  const phone = await app.openPhone('N', { hasMovableClock: true });
  await phone.tap('Create studio');
  await phone.tap('Open public studio');
  await phone.sees('Now practicing');
  await playFor(6 * MINUTE, phone, app);
  await phone.setInFront(false);
  await phone.setOffline(true);
  for (let passed = 0; passed < 4 * MINUTE; passed += MINUTE / 3) await app.moveTime(MINUTE / 3);
  await phone.setOffline(false);
  // The user's record is read again before the studio's next ping is answered.
  const reading = phone.page.waitForResponse(
    (response) => response.request().postDataJSON()?.path === 'users/noor',
  );
  await phone.setInFront(true);
  await reading;
  await app.moveTime(MINUTE / 3);
  await phone.sees("That's a wrap!");
  for (const title of ['3 day streak', 'Goal reached!', 'Personal Record']) {
    await phone.tap('Continue');
    await phone.sees(title);
  }
});
