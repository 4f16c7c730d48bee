import { flattenPages } from '@/data/cache/flattenPages';
import type { FirestorePages } from '@/data/cache/useFirestoreInfiniteQuery';
import { getPlaylistKey } from '@/data/studios/studioPlaylist';
import { type SongMinRecord, songMinConverter } from '@/data/works/contract/SongRecord';
import { writePlaylist } from '@/features/studio/engine/playlistWrites';
import { startData } from '../../../data/support/startData';

const queryKey = getPlaylistKey('s1');
const studio = { id: 's1', isDemo: false };
const songs = (...ids: string[]) => ids.map((id) => songMinConverter({ name: id }, id));
const pageOf = (...ids: string[]) => ({ pages: [{ data: songs(...ids) }], pageParams: [undefined] });

function start() {
  const { queryClient, store } = startData();
  const shown = () =>
    flattenPages(queryClient.getQueryData<FirestorePages<SongMinRecord>>(queryKey)).map(({ id }) => id);
  return { queryClient, store, shown };
}

beforeEach(() => jest.spyOn(console, 'log').mockImplementation(() => undefined));

test.each(['while', 'after'])(
  'a new studio shows its whole programme, even if its page read only a part %s it was stored',
  async (when) => {
    const { queryClient, store, shown } = start();
    let answer = (_page: object) => {};
    const queryFn = () => new Promise<object>((resolve) => (answer = resolve));
    const writing = writePlaylist(queryClient, studio, songs('a', 'b', 'c'));
    expect(shown()).toEqual(['a', 'b', 'c']);
    const reading = queryClient.fetchQuery({ queryKey, queryFn }).catch(() => undefined);
    if (when === 'while') answer(pageOf('b'));
    await writing;
    answer(pageOf('b'));
    await reading;
    expect(shown()).toEqual(['a', 'b', 'c']);
    expect(store.get('studios/s1/studio_songs/c')).toMatchObject({ name: 'c', isRemoved: false });
  },
);

test('a song that is removed while another is being added stays removed', async () => {
  const { queryClient, shown } = start();
  queryClient.setQueryData(queryKey, pageOf('a', 'b'));
  const writing = writePlaylist(queryClient, studio, songs('a', 'b', 'c'));
  queryClient.setQueryData(queryKey, pageOf('b'));
  await writing;
  expect(shown()).toEqual(['b', 'c']);
});
