import { act, fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import type { ChallengeMembership, ChallengeRecord } from '@/data/challenges/contract/ChallengeRecord';
import { ChallengeBar } from '@/features/challenges/board/ChallengeBar';
import { ChallengeContribution } from '@/features/challenges/board/ChallengeContribution';
import { ChallengeLeaderboard } from '@/features/challenges/board/ChallengeLeaderboard';
import { ChallengeDetailScreen } from '@/features/challenges/page/ChallengeDetailScreen';
import { ChallengePreviewScreen } from '@/features/challenges/page/ChallengePreviewScreen';
import { DAY } from '@/format/durations';
import { useToastStore } from '@/ui/notices/toasts';
import { renderApp, settle } from '../../app/support/renderApp';

const NOW = new Date('2024-06-05T12:00:00Z').getTime();
const running = { id: 'c1', timeStarted: new Date(NOW - DAY), timeEnded: new Date(NOW + DAY) };
const member: ChallengeMembership = {
  uid: 'me',
  progressMinutes: 0,
  progressXp: 0,
  isAlert: false,
  isAdmin: false,
  tag: 'cello',
};

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useRoute: () => ({ params: {} }),
}));

beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
});
afterEach(() => jest.useRealTimers());

test.each<[ChallengeRecord, string[]]>([
  [{ version: 0, totalMinutes: 5430, goalMinutes: 60_000 }, ['91', 'Practiced', '1K', 'Goal']],
  [{ version: 1, totalXp: 2000, goalXp: 2000 }, ['2,000', 'XP Earned', '2K', 'Goal']],
  [{ version: 3, totalXp: 2001, goalXp: 2000 }, ['2,001', 'XP Earned', '2K', 'Goal met']],
])('the bar of %j says %j', (challenge, texts) => {
  renderApp(<ChallengeBar challenge={challenge} paddingH={24} />);
  for (const text of texts) screen.getByText(text);
});

test.each<[string, Partial<ChallengeMembership> | undefined, number | undefined, string[]]>([
  ['a visitor', undefined, undefined, ['Open a public studio or join a studio to earn XP', 'Join challenge']],
  ['a new member', {}, undefined, ['Open a public studio or join a studio to earn XP', 'Practice']],
  ['a member', { progressXp: 1250, progressMinutes: 9 }, undefined, ['1,250', 'XP earned', 'Practice']],
  ['with minutes only', { progressMinutes: 125 }, undefined, ['2h 5m', 'Challenge contribution']],
  [
    'third in the end',
    { progressXp: 1250 },
    3,
    ['You made the top 10!', 'You placed 3rd on the leaderboard and contributed 1,250 XP to this challenge'],
  ],
  [
    'eleventh in the end',
    { progressMinutes: 250 },
    11,
    ['Nice work!', 'You contributed 4h 10m to this challenge'],
  ],
])("the user's own contribution: %s", async (_who, progress, place, texts) => {
  const rows = Array.from({ length: 12 }, (_, index) => ({ authorId: `u${index}`, uid: `u${index}` }));
  if (place) rows[place - 1] = { authorId: 'me', uid: 'me' };
  renderApp(
    <ChallengeContribution
      isEnded={place !== undefined}
      challenge={{ ...running, ...(progress && { self: { ...member, ...progress } }) }}
    />,
    { 'http-postChallengeAction': () => ({ leaderboard: rows }), 'http-getUsers': () => ({ users: {} }) },
  );
  await settle();
  for (const text of texts) screen.getByText(text);
});

const xpByBoard = [
  { authorId: 'ann', uid: 'ann', username: 'ann', progressXpByInstrument: { cello: 12.37 } },
  { authorId: 'me', uid: 'me', username: 'me', progressXpByInstrument: { cello: 9, listening: 40 } },
];

test('each leaderboard shows its own figures and positions', async () => {
  const asked: string[] = [];
  renderApp(
    <ChallengeLeaderboard
      challenge={{ ...running, version: 3, self: member }}
      header={<View />}
      onNavHighlights={jest.fn()}
    />,
    {
      'http-postChallengeAction': ({ leaderboard }: { leaderboard: string }) => {
        asked.push(leaderboard);
        if (leaderboard === 'violin') return { leaderboard: [] };
        return leaderboard === 'cello'
          ? { leaderboard: xpByBoard, totalXp: 21.37, ranking: 2 }
          : { leaderboard: [...xpByBoard].reverse(), totalXp: 40, ranking: 1 };
      },
      'http-getUsers': () => ({ users: { ann: { name: 'Ann Arbor' } } }),
    },
  );
  await settle();
  screen.getByText('You are 2nd on the leaderboard');
  for (const text of ['Ann Arbor', '@ann', '123 XP', '90 XP', '213 XP']) screen.getByText(text);

  const choose = async (board: string) => {
    fireEvent.press(screen.getByRole('combobox', { name: /^Select instrument/ }));
    await settle();
    fireEvent.press(screen.getByRole('radio', { name: board }));
    await settle();
  };
  await choose('Listening');
  await screen.findByText('You are 1st on the leaderboard');
  expect(screen.queryByText('123 XP')).toBeNull();

  await choose('Violin');
  await screen.findByText('Be the first to score XP');
  screen.getByText('Every public studio you play with Violin contributes XP to this leaderboard.');
  expect(asked).toEqual(['cello', 'listening', 'violin']);
});

test('a visitor joins on the page itself, and the totals are read again at the end', async () => {
  let self: object | undefined;
  let totalXp = 100;
  renderApp(<ChallengePreviewScreen challengeId="c1" />, {
    'http-postChallengeAction': ({ action }: { action: string }) => {
      if (action === 'leaderboard') return { leaderboard: [] };
      if (action === 'join') {
        self = { authorId: 'me' };
        throw new Error('The answer was lost');
      }
      return { challenge: { ...running, version: 3, totalXp }, self };
    },
  });
  await settle();
  fireEvent.press(screen.getByText('Join challenge'));
  await settle();
  screen.getByText('Practice');
  expect(useToastStore.getState().toasts).toEqual([]);

  totalXp = 200;
  await act(() => jest.advanceTimersByTimeAsync(DAY));
  screen.getByText('2,000');
  screen.getByText('Ended today');
});

test('the notifications switch waits for the answer, and does nothing for visitors', async () => {
  const challenge = { ...running, timeStarted: NOW - DAY, timeEnded: NOW + DAY };
  let self: object | undefined = { authorId: 'me' };
  const alerts = jest.fn(() => ({ self: { isAlert: true } }));
  const answers = {
    'http-postChallengeAction': ({ action }: { action: string }) =>
      action === 'get' ? { challenge, self } : alerts(),
  };
  const app = renderApp(<ChallengeDetailScreen challengeId="c1" />, answers);
  await settle();
  const toggle = () => screen.getByRole('switch', { name: 'Notifications' });
  fireEvent.press(toggle());
  await settle();
  expect(toggle()).toBeChecked();
  app.unmount();

  self = undefined;
  renderApp(<ChallengeDetailScreen challengeId="c1" />, answers);
  await settle();
  fireEvent.press(toggle());
  await settle();
  expect(toggle()).not.toBeChecked();
  expect(alerts).toHaveBeenCalledTimes(1);
});
