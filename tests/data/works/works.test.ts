import { waitFor } from '@testing-library/react-native';
import { flattenPages } from '@/data/cache/flattenPages';
import { useWorksRecentInfiniteQuery } from '@/data/works/works';
import { startData } from '../support/startData';

test('of the works that people have made for themselves, lists only show the user’s own', async () => {
  const work = (source: string) => ({ name: source, source, timeUpdated: new Date() });
  const { render } = startData({
    'songs/known': work('virel'),
    'songs/mine': work('user/me'),
    'songs/theirs': work('user/ana'),
  });
  const { result } = render(() => useWorksRecentInfiniteQuery());
  await waitFor(() => expect(result.current.isSuccess).toBe(true));
  const ids = flattenPages(result.current.data).map(({ id }) => id);
  expect(new Set(ids)).toEqual(new Set(['known', 'mine']));
});
