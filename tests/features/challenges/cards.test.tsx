import { act, fireEvent, screen } from '@testing-library/react-native';
import { goTo } from '@/base/navigation/navigate';
import { invalidateChallengeQueries } from '@/data/challenges/challengeRecord';
import { ChallengeActive } from '@/features/challenges/public/ChallengeActive';
import { ChallengeAnnouncement } from '@/features/challenges/public/ChallengeAnnouncement';
import { DAY, HOUR } from '@/format/durations';
import { renderApp, settle } from '../../app/support/renderApp';

jest.mock('@/base/navigation/navigate', () => ({
  ...jest.requireActual('@/base/navigation/navigate'),
  goTo: jest.fn(),
}));

const NOW = new Date(2024, 5, 5, 12).getTime();
const self = { authorId: 'me' };
const evenings = {
  id: 'c1',
  name: 'Long Evenings',
  timeStarted: NOW - DAY,
  timeEnded: NOW + 3 * DAY,
  totalXp: 123.4,
  memberCount: 12,
};

beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
});
afterEach(() => jest.useRealTimers());

const cards = (
  <>
    <ChallengeAnnouncement />
    <ChallengeActive />
  </>
);
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

test.each([
  [{}, [], []],
  [{ challenge: evenings }, ['3 days left', '12 joined', 'Join challenge'], []],
  [{ challenge: { ...evenings, timeEnded: NOW - HOUR } }, ['Ended today'], ['Join challenge']],
  [{ challenge: evenings, self }, ['3 days left  •  1,234 XP'], ['Join challenge']],
])('for %j the cards say %j', async (reply, shown, hidden) => {
  renderApp(cards, { 'http-postChallengeAction': () => reply });
  await settle();
  for (const text of shown) screen.getByText(text);
  for (const text of hidden) expect(screen.queryByText(text)).toBeNull();
  expect(screen.queryAllByText('Long Evenings')).toHaveLength(shown.length > 0 ? 1 : 0);
});

test('a member’s card switches from the countdown to the time left by itself', async () => {
  const challenge = { ...evenings, timeStarted: NOW + 5000 };
  renderApp(cards, { 'http-postChallengeAction': () => ({ challenge, self }) });
  await settle();
  screen.getByRole('timer');
  expect(screen.queryByText(/days left/)).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(5000));
  screen.getByText(/days left/);
});

test('new members see a welcome until they press "Got it", even if the challenge is refetched meanwhile', async () => {
  let isMember = false;
  let isOffline = true;
  const app = renderApp(cards, {
    'http-postChallengeAction': ({ action }: { action: string }) => {
      if (action === 'join') {
        if (isOffline) throw new Error('offline');
        isMember = true;
      }
      return { challenge: evenings, ...(isMember && { self }) };
    },
  });
  await settle();
  press('Join challenge');
  await settle();
  expect(screen.queryByText("You're in!")).toBeNull();

  isOffline = false;
  press('Join challenge');
  await settle();
  screen.getByText('Welcome to the Long Evenings.');
  const hidden = { includeHiddenElements: true };
  screen.getByText('Join challenge', hidden);

  invalidateChallengeQueries(app.queryClient);
  await settle();
  expect(screen.queryByText('Join challenge', hidden)).toBeNull();
  press('Got it');
  await settle();
  expect(screen.queryByText("You're in!")).toBeNull();
  expect(goTo).toHaveBeenCalledWith('Challenge', { challengeId: 'c1' });
});
