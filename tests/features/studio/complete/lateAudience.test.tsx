import { act, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { services } from '@/base/services';
import { StudioCompleteStatsScreen } from '@/features/studio/complete/StudioCompleteStatsScreen';
import { ServiceError } from '@/platform/ServiceError';
import { renderApp } from '../../../app/support/renderApp';

jest.mock('@react-navigation/native', () => ({
  useRoute: () => ({ name: 'StudioCompleteStats', params: { studioId: 'evening' } }),
}));
jest.mock('@/base/navigation/navigate', () => ({ goTo: jest.fn(), goToTab: jest.fn() }));
jest.mock('@/base/navigation/useScreenFocus', () => ({ useScreenFocus: () => true }));
jest.mock('@/platform/video/LoopingVideo', () => ({ LoopingVideo: () => null }));
jest.mock('@/features/studio/engine/public/studioHooks', () => ({
  ...jest.requireActual('@/features/studio/engine/public/studioHooks'),
  useStudioUpdate: () => ({ onNotifiedStudio: async () => 'written' }),
  useDockedStudio: () => ({ setListeningToStudio: () => undefined }),
}));

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
});
afterEach(() => jest.useRealTimers());
/** In steps, because what a step renders may read more. */
async function pass(ms: number) {
  for (let passed = 0; passed < ms; passed += 100) await act(() => jest.advanceTimersByTimeAsync(100));
}

const TITLE = "That's a wrap!";
const listener = {
  name: 'Ana',
  userId: 'ana',
  timeCreated: new Date(),
  isEnded: true,
  commentCount: 1,
  reactionCount: 1,
};

const open = (query: (answer: () => unknown) => Promise<unknown>) => {
  const { rerender } = renderApp(
    <View />,
    {
      'http-getEndOfStudioStats': () => ({ isReady: true, totalMinutes: 20, xpCount: 80 }),
      'http-getUsers': () => ({ users: { ana: { name: 'Ana' } } }),
    },
    {},
    {
      'users/me': { createdAt: new Date() },
      'studios/evening': { authorId: 'me', timeCreated: new Date(), isEnded: true, totalMinutes: 20 },
      'studios/evening/listeners/ana': listener,
    },
  );
  const { database } = services();
  const read = database.query.bind(database);
  const asked = jest.fn();
  database.query = (wanted) => {
    if (!JSON.stringify(wanted).includes('listeners')) return read(wanted);
    asked();
    return query(() => read(wanted)) as ReturnType<typeof read>;
  };
  rerender(<StudioCompleteStatsScreen />);
  return asked;
};

test('the figures wait for the audience', async () => {
  open(async (answer) => {
    await new Promise((resolve) => setTimeout(resolve, 3000));
    return answer();
  });
  await pass(2900);
  expect(screen.queryByText(TITLE)).toBeNull();
  await pass(1000);
  screen.getByText(TITLE);
  screen.getByText('Audience');
});

test('an audience that comes too late stays out', async () => {
  open(async (answer) => {
    await new Promise((resolve) => setTimeout(resolve, 8000));
    return answer();
  });
  await pass(4000);
  expect(screen.queryByText(TITLE)).toBeNull();
  await pass(2000);
  screen.getByText(TITLE);
  await pass(5000);
  expect(screen.queryByText('Audience')).toBeNull();
});

test('an audience that can’t be read is left out at once, and asked for only once', async () => {
  const asked = open(() => Promise.reject(new ServiceError('unavailable', 'No answer')));
  await pass(1000);
  screen.getByText(TITLE);
  await pass(10_000);
  expect(asked).toHaveBeenCalledTimes(1);
});
