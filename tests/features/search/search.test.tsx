import { act, fireEvent, screen } from '@testing-library/react-native';
import { goTo } from '@/base/navigation/navigate';
import { installServices, type Services, services } from '@/base/services';
import { SearchContent } from '@/features/search/public/SearchContent';
import type { SearchRequest } from '@/platform/search/Search';
import { renderApp, settle } from '../../app/support/renderApp';

jest.mock('@/base/navigation/navigate', () => ({ goTo: jest.fn() }));

const found: Record<string, object[]> = {
  users: [
    { objectID: '1', _firestore_id: 'ada', name: 'Ada', username: 'ada_plays' },
    { objectID: '2', name: 'Gone', isRemoved: true },
    { objectID: '3', name: 'Deleted', isDeleted: true },
    { objectID: '4' },
  ],
  groups: [{ objectID: 'duo', name: 'Duo', memberCount: 2, isPublic: true }],
  songs: [{ objectID: 'suite', _firestore_id: null, name: 'Suite', composer: 'Bach', isRemoved: true }],
};

const keys = ({ indices }: { indices: string[] }) =>
  Object.fromEntries(indices.map((index) => [index, { token: `key of ${index}` }]));

function openSearch(answers: Parameters<typeof renderApp>[1] = { 'http-getAlgoliaToken': keys }) {
  const app = renderApp(<SearchContent searchType="people" onCancel={jest.fn()} />, answers);
  const search = jest.fn(async ({ index }: SearchRequest) => found[index]);
  const analytics = { track: jest.fn() };
  installServices({ ...services(), analytics, search: { search } } as unknown as Services);
  return { ...app, search };
}

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test("hits open by the id of their record, and hits that can't be shown are left out", async () => {
  openSearch();
  await settle();
  for (const hidden of ['Gone', 'Deleted']) expect(screen.queryByText(hidden)).toBeNull();
  screen.getByText('@ada_plays');
  fireEvent.press(screen.getByRole('button', { name: 'Ada' }));
  fireEvent.press(screen.getByText('Groups'));
  await settle();
  fireEvent.press(screen.getByRole('button', { name: 'Duo, 2 members' }));
  fireEvent.press(screen.getByText('Works'));
  await settle();
  fireEvent.press(screen.getByRole('button', { name: 'Suite, Bach' }));
  expect(jest.mocked(goTo).mock.calls).toEqual([
    ['Profile', { userId: 'ada' }],
    ['GroupPreview', { groupId: 'duo' }],
    ['Work', { songId: 'suite' }],
  ]);
});

test('the search is debounced by half a second, and clearing the field keeps the hits', async () => {
  const { search } = openSearch();
  await settle();
  const queries = () => search.mock.calls.map(([{ query }]) => query);
  const field = screen.getByLabelText('Search');
  fireEvent.changeText(field, 'ad');
  await wait(400);
  fireEvent.changeText(field, 'ada ');
  await wait(400);
  expect(queries()).toEqual(['']);
  await wait(200);
  expect(queries()).toEqual(['', 'ada']);
  fireEvent.press(screen.getByLabelText('Clear'));
  await wait(1000);
  expect(queries()).toEqual(['', 'ada']);
  screen.getByText('Ada');
});

test('without a key, the page shows an error and can be closed', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  openSearch({
    'http-getAlgoliaToken': () => {
      throw new Error('Out of order');
    },
  });
  for (let retry = 0; retry < 20; retry++) await wait(5000);
  screen.getByText("That didn't load. Check your connection.");
  screen.getByRole('button', { name: 'Close search' });
});
