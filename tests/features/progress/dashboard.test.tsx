import { fireEvent, screen } from '@testing-library/react-native';
import { goTo } from '@/base/navigation/navigate';
import { services } from '@/base/services';
import type { MeRecord } from '@/data/users/contract/MeRecord';
import { DashboardScreen } from '@/features/progress/dashboard/DashboardScreen';
import { renderApp, settle } from '../../app/support/renderApp';

jest.mock('@/base/navigation/navigate', () => ({
  ...jest.requireActual('@/base/navigation/navigate'),
  goTo: jest.fn(),
}));
// It renders a web page.
jest.mock('@/features/personalize/public/StudioSceneMine', () => ({ StudioSceneMine: () => null }));

const NOW = new Date('2024-06-05T12:00:00Z');
const noBadges = {
  'http-postUserBadgeAction': () => ({ badgeTypes: { challenge: { badges: [] }, quest: { badges: [] } } }),
};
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

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

test('figures that failed to load are not shown as zero, and can be loaded again', async () => {
  const replies = [undefined, { numberOfDaysThisWeek: 3, dailyAverageMinutesThisWeek: 41.5 }];
  renderApp(
    <DashboardScreen />,
    {
      ...noBadges,
      'http-getPlayStats': () => {
        const reply = replies.shift();
        if (!reply) throw new Error('offline');
        return reply;
      },
      'http-getListenStats': () => ({ totalMinutesListened: 5 }),
    },
    player,
  );
  await settle();
  screen.getByRole('button', { name: 'Studios visited, Listen to studios to hear great music, 0 visited' });
  press('Retry');
  await settle();
  press('2h 4m, played this week, 0 days');
  expect(goTo).toHaveBeenLastCalledWith('WeeklyPractice');
});

test.each<[string, Partial<MeRecord>, string]>([
  ['has never seen the league', { earnedItems: [], isOptOutLeague: true }, 'Leagues, Start ranking'],
  ['takes a break', { isOptOutLeague: true }, 'Zen mode, Leagues paused'],
  ['has not practised this week', { rank: 4 }, 'Start ranking, Silver league'],
  ['competes', { rank: 4, setId: 'set' }, '# 7, Silver league'],
])('the league of a user who %s', async (_who, fields, cell) => {
  renderApp(
    <DashboardScreen />,
    { ...noBadges, 'http-getRankPosition': () => ({ setPosition: 6 }) },
    { ...player, xpCount: 3000, ...fields },
  );
  await settle();
  screen.getByRole('button', { name: cell });
  press('Level 2, 4,300 XP');
  await settle();
  screen.getByText('3,700');
  screen.getByText('XP to Level 3');
});

test.each([
  ['there is none', async () => ({ setPosition: -1 }), 'Start ranking, Silver league'],
  ["it can't be read", () => Promise.reject(new Error('offline')), '# –, Silver league'],
])('the place in a league is unknown until it is read, and %s', async (_what, answer, cell) => {
  renderApp(
    <DashboardScreen />,
    { ...noBadges, 'http-getRankPosition': answer },
    { ...player, rank: 4, setId: 'set' },
  );
  screen.getByRole('button', { name: '# –, Silver league' });
  await settle();
  screen.getByRole('button', { name: cell });
});

test.each([
  ['until there is an avatar', [], 1],
  ['no more once there is one', ['fte-avatar'], 0],
])('the hint at the avatar shows %s', async (_when, earnedItems, hints) => {
  renderApp(<DashboardScreen />, noBadges, { ...player, onboardPlayerState: 3, earnedItems });
  await settle();
  expect(screen.queryAllByText("It's you!")).toHaveLength(hints);
});

test("before the first studio, there is only a way to open one, and to the user's quest team", async () => {
  const newcomer = { name: 'Ann', onboardPlayerState: 0 };
  const page = renderApp(<DashboardScreen />, {}, newcomer);
  await settle();
  for (const name of [/^Level/, /Quests/]) expect(screen.queryByRole('button', { name })).toBeNull();
  press('Start demo studio');
  expect(goTo).toHaveBeenLastCalledWith('CreateStudio', { onboardFirstStudio: true });
  page.unmount();

  const team = { id: 't1', quest: { name: 'Duet', minMembers: 2 }, members: ['me'], memberCount: 1 };
  renderApp(<DashboardScreen />, { 'http-postQuestAction': () => ({ team }) }, newcomer);
  await settle();
  fireEvent.press(screen.getByLabelText(/^Current quest, Duet/));
  expect(goTo).toHaveBeenLastCalledWith('QuestDetails', { teamId: 't1' });
});

test.each([
  [99 + 100, 'Meet other people practicing violin on Virel.'],
  [1234, 'Meet more than **1,200** people practicing violin on Virel.'],
])('%i people with the same instrument: mentioned once, the day after signing up', async (count, text) => {
  renderApp(<DashboardScreen />, noBadges, {
    ...player,
    studioMedia: ['violin'],
    onboardingJourney: [{ type: 'FTE_NUDGE_GROUPS_FRIENDS', dueDateISO: '2024-06-05' }],
  });
  jest.spyOn(services().database, 'count').mockResolvedValue(count);
  await settle();
  await settle();
  const opened = jest.mocked(goTo).mock.calls.filter(([name]) => name === 'Popover');
  expect(opened).toEqual([
    ['Popover', expect.objectContaining({ body: { children: text, color: 'Pebble' } })],
  ]);
});
