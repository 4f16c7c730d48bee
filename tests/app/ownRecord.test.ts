/*
 * Checks how the hook for the user's own record combines a cached copy with the stored one, and
 * how the result moves the session from 'loading' to 'in' or 'failed'. The cache and the database
 * hold different names, so the name on show tells which source it came from. `start` sets
 * everything up without rendering, and `open` then renders the hook, so a test can change the read
 * or the cache in between.
 */
import { act, waitFor } from '@testing-library/react-native';
import { useOwnRecord } from '@/app/useOwnRecord';
import { noop } from '@/base/noop';
import { services } from '@/base/services';
import { useSession } from '@/base/session/useSession';
import { CURRENT_USER_KEY } from '@/data/users/currentUser';
import { ServiceError } from '@/platform/ServiceError';
import { startData } from '../data/support/startData';

/** Signs "me" in, with the start-up data loaded. The cache has a record named "Kept". */
function start(me: { uid?: string } = {}) {
  const data = startData({ 'users/me': { name: 'Stored', createdAt: new Date() } }, { name: 'Kept', ...me });
  const read = jest.spyOn(services().database, 'get');
  // The second argument replaces the whole session state instead of merging into it, so nothing
  // from an earlier test stays.
  useSession.setState({ phase: 'loading', uid: 'me', isStartSettled: true, record: 'pending' }, true);
  return { ...data, read, open: () => data.render(() => useOwnRecord('me').me).result };
}

test('a cached record opens the app immediately and is refetched once', async () => {
  const { read, open } = start();
  const me = open();
  expect(me.current?.name).toBe('Kept');
  expect(useSession.getState().phase).toBe('in');
  await waitFor(() => expect(me.current?.name).toBe('Stored'));
  expect(read).toHaveBeenCalledTimes(1);
});

test("a read that fails later doesn't close the app", async () => {
  const { read, open, queryClient } = start();
  read.mockRejectedValue(new ServiceError('unavailable', 'Down'));
  const me = open();
  await act(() => queryClient.refetchQueries({ queryKey: CURRENT_USER_KEY }));
  // `refetchQueries` doesn't reject when a read fails, so the query's status is what proves that
  // the failure took place.
  expect(queryClient.getQueryState(CURRENT_USER_KEY)?.status).toBe('error');
  expect(me.current?.name).toBe('Kept');
  expect(useSession.getState().phase).toBe('in');
});

test("another user's cached record is never shown", async () => {
  const me = start({ uid: 'paolo' }).open();
  expect(me.current).toBeUndefined();
  await waitFor(() => expect(me.current).toMatchObject({ uid: 'me', name: 'Stored' }));
});

test('a failed start is reported once, even after an earlier failed read', async () => {
  const { read, open, queryClient } = start();
  const failure = new ServiceError('unavailable', 'Down');
  read.mockRejectedValue(failure);
  // Without the cached record there is nothing to fall back on, which makes the failed read a
  // failed start.
  queryClient.clear();
  // Leaves the query in its error state before the hook is rendered. `fetchQuery` rejects with the
  // failure, hence the `catch`.
  await queryClient
    .fetchQuery({ queryKey: CURRENT_USER_KEY, queryFn: () => Promise.reject(failure) })
    .catch(noop);
  open();
  await waitFor(() => expect(useSession.getState().phase).toBe('failed'));
  expect(services().errors.captureMessage).toHaveBeenCalledTimes(1);
  expect(services().errors.captureMessage).toHaveBeenCalledWith('Error Starting App', { reason: 'Down' });
});
