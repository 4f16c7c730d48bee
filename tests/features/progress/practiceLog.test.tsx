import { fireEvent, screen } from '@testing-library/react-native';
import { goTo } from '@/base/navigation/navigate';
import type { PracticeLogOwner } from '@/base/navigation/RootParams';
import { WeeklyPracticeScreen } from '@/features/progress/log/WeeklyPracticeScreen';
import { renderApp, settle } from '../../app/support/renderApp';

let mockParams: object | undefined;

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useRoute: () => ({ params: mockParams }),
}));
jest.mock('@/base/navigation/navigate', () => ({ goTo: jest.fn() }));

const people = ({ userIds }: { userIds: string[] }) => ({
  users: Object.fromEntries(userIds.map((id) => [id, { name: `Name of ${id}` }])),
});
const answers = { 'http-getUsers': people, 'http-getStudioReactions': () => ({ studios: {} }) };
const me = { name: 'Ann', goalCount: 3, timeZone: 'Europe/Paris', onboardPlayerState: 6 };

const played = (uid: string, day: string, fields = {}) => ({
  [`users/${uid}/user_studios_played/${day}`]: {
    studioId: day,
    timeCreated: new Date(`${day}T10:00:00Z`),
    timeZone: 'Europe/Paris',
    totalMinutes: 30,
    ...fields,
  },
});

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2024-06-05T12:00:00Z') });
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  jest.mocked(goTo).mockClear();
});
afterEach(() => jest.useRealTimers());

const press = (name: string | RegExp, role: 'button' | 'tab' = 'button') =>
  fireEvent.press(screen.getByRole(role, { name }));

test('a missed day is frozen from the calendar, and the sheet stays open after a refusal', async () => {
  mockParams = { isCalendar: true };
  const replies = [{ success: false, error: 'Not that day.' }, { success: true }];
  const app = renderApp(
    <WeeklyPracticeScreen />,
    {
      ...answers,
      // Another phone uses one before the first press here.
      'http-getInventory': () => ({ STREAK_SAVER: { count: replies.length } }),
      'http-postUseStreakSaver': ({ date }: { date: string }) => {
        const reply = replies.shift();
        if (reply?.success) {
          const [[path = '', data = {}] = []] = Object.entries(played('me', date, { isStreakSaver: true }));
          app.store.set(path, data);
        }
        return reply;
      },
    },
    me,
    played('me', '2024-06-03'),
  );
  await settle();
  screen.getByText('1 day played');
  press('June 3, practiced');
  expect(goTo).toHaveBeenCalledWith('StudiosPlayedOnDay', expect.objectContaining({ day: '2024-06-03' }));
  expect(screen.queryByRole('button', { name: /^June 6/ })).toBeNull();

  press('June 4');
  await settle();
  screen.getByText('Use streak freeze?');
  screen.getByText('x2');
  press('Freeze June 4');
  await settle();
  screen.getByText('x1');
  press('Freeze June 4');
  await settle();
  expect(screen.queryByText('Use streak freeze?')).toBeNull();
  screen.getByRole('button', { name: 'June 4, frozen' });
});

test("another user's log is read-only", async () => {
  const forUser: PracticeLogOwner = {
    uid: 'bo',
    name: 'Bo',
    tag: 'violin',
    goalCount: 0,
    timeZone: 'Pacific/Kiritimati',
  };
  mockParams = { forUser };
  renderApp(<WeeklyPracticeScreen />, answers, me, played('bo', '2024-06-04'));
  await settle();
  screen.getByText('Practice Log');
  expect(screen.queryByText('Practice time')).toBeNull();
  press('Calendar', 'tab');
  await settle();
  screen.getByRole('button', { name: 'June 4, practiced' });
  expect(screen.queryByRole('button', { name: 'June 3' })).toBeNull();
  expect(screen.queryByRole('button', { name: 'Edit' })).toBeNull();
});

test.each([{ isCalendar: false }, { isCalendar: true }])(
  'a log that failed to load is not shown as empty, %j',
  async (params) => {
    mockParams = params;
    const gone = { ...answers, 'http-getUsers': () => Promise.reject(new Error('Away')) };
    renderApp(<WeeklyPracticeScreen />, gone, me, played('me', '2024-06-03'));
    await settle();
    screen.getByRole('button', { name: 'Retry' });
    for (const text of ['Start your journey!', /^0 days/]) expect(screen.queryByText(text)).toBeNull();
  },
);

test('an empty log leads to a first studio', async () => {
  mockParams = undefined;
  renderApp(<WeeklyPracticeScreen />, answers, me);
  await settle();
  press('Open my studio');
  expect(goTo).toHaveBeenCalledWith('CreateStudio', { onboardFirstStudio: false });
});
