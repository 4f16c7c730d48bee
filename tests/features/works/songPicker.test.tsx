import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { installServices, type Services, services } from '@/base/services';
import { getSongRows } from '@/features/works/getSongRows';
import { SongSearchSheet } from '@/features/works/public/SongSearchSheet';
import type { SheetModalHandle } from '@/ui/sheets/SheetModal';
import { renderApp, settle } from '../../app/support/renderApp';

const keys = { songs: { token: 'key' } };
const track = (name: string) => ({
  id: name,
  name,
  artists: [{ id: 'x', name: 'Somebody' }],
  album: { images: [] },
});
const catalogue = ({ query }: { query: string }) => ({ tracks: { items: [track(`${query} live`)] } });
const song = (name: string) => ({
  name,
  songType: 0,
  isRemoved: false,
  timeUpdated: new Date(),
  playCount: 1,
});

/** Opens the picker. The index returns `hitCount` works for every query. */
async function openPicker({ hitCount = 0, hasKey = true } = {}) {
  const sheetRef = createRef<SheetModalHandle>();
  const onCloseSearch = jest.fn();
  const answers = {
    'http-getAlgoliaToken': () => {
      if (!hasKey) throw new Error('Out of order');
      return keys;
    },
    'http-getSpotifySearch': catalogue,
  };
  const app = renderApp(
    <SongSearchSheet sheetRef={sheetRef} onCloseSearch={onCloseSearch} />,
    answers,
    {},
    {
      'users/me/user_songs/etude': song('My etude'),
    },
  );
  const search = async ({ query }: { query: string }) =>
    Array.from({ length: hitCount }, (_, index) => ({
      objectID: `${query}${index}`,
      name: `${query} ${index}`,
      songType: index % 2,
    }));
  installServices({
    ...services(),
    analytics: { track: jest.fn() },
    search: { search },
  } as unknown as Services);
  act(() => sheetRef.current?.present());
  await settle();
  const type = async (text: string) => {
    fireEvent.changeText(screen.getByPlaceholderText('Search music or techniques'), text);
    for (let step = 0; step < 6; step++) await settle();
  };
  return { ...app, type, onCloseSearch, sheetRef };
}

const searchedCatalogue = (call: jest.Mock) =>
  call.mock.calls.filter(([name]) => name === 'http-getSpotifySearch').map(([, { query }]) => query);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
});
afterEach(() => jest.useRealTimers());

test.each([
  ['without a search key', { hasKey: false }],
  ['when the index finds nothing', { hitCount: 0 }],
])('the library is shown and the catalogue is searched %s', async (_, options) => {
  const { type, call, onCloseSearch } = await openPicker(options);
  screen.getByText('RECENT');
  screen.getByText('My etude');
  await type('waltz');
  expect(screen.queryByText('My etude')).toBeNull();
  screen.getByText('waltz live');
  await type('waltzes');
  expect(searchedCatalogue(call)).toEqual(['waltz', 'waltzes']);
  expect(screen.queryByText('waltz live')).toBeNull();
  fireEvent.press(screen.getByText('waltzes live'));
  expect(onCloseSearch).toHaveBeenCalledWith(expect.objectContaining({ id: 'SP-waltzes live' }));
});

test('with many hits, the catalogue is not searched and nothing else is listed', async () => {
  const { type, call } = await openPicker({ hitCount: 30 });
  await type('waltz');
  fireEvent.press(screen.getByText('Pieces'));
  await settle();
  screen.getByText('waltz 28');
  expect(screen.queryByText('waltz 29')).toBeNull();
  for (const other of ['My etude', 'RECENT']) expect(screen.queryByText(other)).toBeNull();
  expect(searchedCatalogue(call)).toEqual([]);
});

test('a work from both the index and the catalogue is listed once', () => {
  const work = { id: 'SP-1', name: 'Waltz', songType: 0 };
  const hit = { ...work, objectID: 'of the index' };
  expect(getSongRows({ hits: [hit], listData: [work], hasText: true })).toEqual([hit]);
});
