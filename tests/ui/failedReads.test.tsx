import { useQuery } from '@tanstack/react-query';
import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { QuestActivity } from '@/data/quests/contract/QuestActivity';
import type { Work } from '@/data/works/contract/SongRecord';
import { QuestActivityReaction } from '@/features/activity/public/QuestActivityReaction';
import { StudiosLiveNow } from '@/features/studio/lobby/live/StudiosLiveNow';
import { WorkQuestionList } from '@/features/works/community/WorkQuestionList';
import { ServiceError } from '@/platform/ServiceError';
import { QueryResult } from '@/ui/layout/QueryResult';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { renderApp, settle } from '../app/support/renderApp';

jest.mock('@/features/studio/engine/public/studioHooks', () => ({
  ...jest.requireActual('@/features/studio/engine/public/studioHooks'),
  useDockedStudio: () => ({}),
}));

const FAILED = "That didn't load. Check your connection.";

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
});
afterEach(() => void jest.useRealTimers());

const clapped = {
  id: 'a1',
  teamId: 't1',
  userId: 'me',
  reactions: { '👏': [{ userId: 'ada', timeCreated: '2024-03-05' }] },
} as unknown as QuestActivity;

const answerLive = ({ categories: [asked] }: { categories: { category: string }[] }) => ({
  categories: { [asked?.category ?? '']: { studios: [{ id: 'x', authorId: 'ada', name: 'Ada' }] } },
});

test.each([
  {
    place: 'the applause for an activity',
    ui: <QuestActivityReaction activity={clapped} whose="Ben" />,
    call: 'http-getUsers',
    answer: () => ({ users: { ada: { name: 'Ada Lovelace' } } }),
    text: 'Ada Lovelace',
    open: () => fireEvent(screen.getByRole('button', { name: /^Clap/ }), 'longPress'),
  },
  {
    place: 'the questions about a work',
    ui: <WorkQuestionList work={{ id: 's1' } as Work} />,
    call: 'http-getSongQuestions',
    answer: () => ({ questions: [{ questionId: 'q1', body: 'Which fingering?' }] }),
    text: 'Which fingering?',
  },
  {
    place: 'one category of the live studios',
    ui: <StudiosLiveNow isListenOnboardComplete filterType="studio_music" setFilterType={jest.fn()} />,
    call: 'http-getLiveNow',
    isFailing: (request: Parameters<typeof answerLive>[0]) =>
      request.categories[0]?.category === 'music_in_your_library',
    answer: answerLive,
    text: 'In your library',
  },
])('$place: a failed read is shown, and "Retry" reads again', async (place) => {
  let isAway = true;
  renderApp(place.ui, {
    'http-getAppStatus': () => ({ appStatus: {} }),
    [place.call]: (request: never) => {
      if (isAway && place.isFailing?.(request) !== false) throw new ServiceError('unavailable', 'Away');
      return place.answer(request);
    },
  });
  await settle();
  place.open?.();
  await settle();
  screen.getByText(FAILED);
  expect(screen.queryByText(place.text)).toBeNull();

  isAway = false;
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
  await settle();
  screen.getByText(place.text);
  expect(screen.queryByText(FAILED)).toBeNull();
});

const readSection = jest.fn();
const Section = () => <Text>{useQuery({ queryKey: ['section'], queryFn: readSection }).data}</Text>;

test('"Retry" also reads what failed without saying so', async () => {
  readSection.mockRejectedValueOnce(new ServiceError('not-found', 'Away')).mockResolvedValue('Now active');
  renderApp(
    <>
      <Section />
      <ReadFailed onRetry={jest.fn()} />
    </>,
  );
  await settle();
  expect(screen.queryByText('Now active')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
  await settle();
  screen.getByText('Now active');
});

test.each([
  ['not-found', "This group doesn't exist any more", 'Back'],
  ['unavailable', FAILED, 'Retry'],
])('a page whose record is %s says "%s" and offers "%s"', (code, text, button) => {
  const query = { isPending: false, isError: true, error: new ServiceError(code, ''), refetch: jest.fn() };
  renderApp(<QueryResult queries={[query]} what="group" />);
  screen.getByText(text);
  expect(screen.getAllByRole('button')).toEqual([screen.getByRole('button', { name: button })]);
});
