import { fireEvent, screen } from '@testing-library/react-native';
import { goTo } from '@/base/navigation/navigate';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import { LeagueRulesScreen } from '@/features/progress/ranks/LeagueRulesScreen';
import { LeagueScreen } from '@/features/progress/ranks/LeagueScreen';
import { renderApp, settle } from '../../app/support/renderApp';

jest.mock('@/base/navigation/navigate', () => ({
  ...jest.requireActual('@/base/navigation/navigate'),
  goTo: jest.fn(),
}));
// It renders a web page.
jest.mock('@/features/personalize/public/StudioSceneMine', () => ({ StudioSceneMine: () => null }));

const NOW = new Date('2024-06-05T12:00:00Z');
const people = ({ userIds }: { userIds: string[] }) => ({
  users: Object.fromEntries(userIds.map((id) => [id, { name: `Name of ${id}`, instrument: 'violin' }])),
});
const player: Partial<MeRecord> = {
  name: 'Ann',
  email: 'a@b.c',
  onboardPlayerState: 6,
  earnedItems: ['fte-league'],
};

beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  jest.mocked(goTo).mockClear();
});
afterEach(() => jest.useRealTimers());

/** Answers of the server functions for the leaderboard. */
const answers = { 'http-getRankPosition': () => ({ setPosition: 2 }), 'http-getUsers': people };

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

test('the leaderboard shows who is promoted and demoted', async () => {
  const members = Object.fromEntries(
    Array.from({ length: 12 }, (_, index) => [
      `ranks/3/sets/set/set_users/u${index + 10}`,
      { progressXp: 100 - index },
    ]),
  );
  const app = renderApp(
    <LeagueScreen />,
    answers,
    { ...player, earnedItems: [], rank: 3, rankMax: 5, setId: 'set' },
    { ...members, 'users/me': { createdAt: NOW } },
  );
  await settle();
  screen.getByText('Top 10 advance');
  screen.getByText('4 days left');
  screen.getByText('1,000 XP');
  expect(screen.getAllByRole('img', { name: 'Those above advance' })).toHaveLength(1);
  expect(screen.queryByRole('img', { name: 'Those below fall' })).toBeNull();
  expect(screen.getAllByRole('img', { name: /, locked$/ })).toHaveLength(5);
  expect(app.store.get('users/me')).toMatchObject({ earnedItems: ['fte-league'] });
});

test.each<[Partial<MeRecord>, RegExp]>([
  [{ rank: 4, setPosition: 3 }, /^You placed 3rd and advanced to the Silver league/],
  [{ rank: 4, setPosition: 10 }, /^Complete a studio/],
  [{ rank: 4, setPosition: 10, hasAdvanced: true }, /^You placed 10th/],
  [{ rank: 4, setPosition: 8, hasAdvanced: false }, /^Complete a studio/],
  [{ rank: 2, setPosition: -1 }, /^Complete a studio/],
  [{ rank: 1, setPosition: 1 }, /^Complete a studio/],
  [{ rank: 2, isOptOutLeague: true }, /^You're taking a break/],
])('without a set: %o', async (fields, text) => {
  renderApp(<LeagueScreen />, answers, { ...player, ...fields });
  await settle();
  screen.getByText(text);
});

test('Zen mode needs a confirmation, which stays open after a failure', async () => {
  const replies = [undefined, { success: true }];
  const optOut = jest.fn(() => {
    const reply = replies.shift();
    if (!reply) throw new Error('offline');
    return reply;
  });
  renderApp(<LeagueRulesScreen />, { 'http-postLeagueOptOut': optOut }, player);
  await settle();
  fireEvent.press(screen.getByRole('switch', { name: 'Zen mode' }));
  await settle();
  press('Enable Zen mode');
  await settle();
  press('Enable Zen mode');
  await settle();
  expect(optOut.mock.calls).toEqual([[{ isOptOutLeague: true }], [{ isOptOutLeague: true }]]);
  await settle();
  expect(screen.queryByText('Are you sure?')).toBeNull();
});
