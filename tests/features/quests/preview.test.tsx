import { fireEvent, screen } from '@testing-library/react-native';
import { goTo } from '@/base/navigation/navigate';
import { QuestPreviewScreen } from '@/features/quests/explore/QuestPreviewScreen';
import { renderApp, settle } from '../../app/support/renderApp';

const mockQuest = { id: 'q1', name: 'Duet', objectives: [], reward: { items: [] } };
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useRoute: () => ({ params: { quest: mockQuest } }),
}));
jest.mock('@/base/navigation/navigate', () => ({
  ...jest.requireActual('@/base/navigation/navigate'),
  goTo: jest.fn(),
}));

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

it('a quest can be started once it is known that the user has no team; else its page leads to the team', async () => {
  let answer: (result: object) => void = () => undefined;
  const open = () =>
    renderApp(
      <QuestPreviewScreen />,
      { 'http-postQuestAction': () => new Promise((resolve) => (answer = resolve)) },
      { earnedItems: ['fte_quests'] },
    );
  const press = async (text: string) => {
    fireEvent.press(screen.getByText(text));
    await settle();
  };
  const page = open();
  await settle();
  await press('Start this quest');
  expect(screen.queryByText('Pledge of Honor')).toBeNull();
  answer({});
  await settle();
  await press('Start this quest');
  screen.getByText('Pledge of Honor');
  page.unmount();

  open();
  await settle();
  answer({ team: { id: 't1' } });
  await settle();
  await press('Start this quest');
  expect(screen.queryByText('Pledge of Honor')).toBeNull();
  await press('Leave your current quest to join this one.');
  expect(goTo).toHaveBeenLastCalledWith('QuestDetails', { teamId: 't1' });
});
