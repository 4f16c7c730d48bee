import { act } from '@testing-library/react-native';
import { useAddStudioActivityReactionMutation } from '@/data/studios/studioClaps';
import { getUserActivitiesKey } from '@/data/users/userActivity';
import { ServiceError } from '@/platform/ServiceError';
import { startData } from '../support/startData';

test('a clap that fails is taken back until the list has been read again, since only its answer may be lost', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const { call, queryClient, render } = startData();
  const queryKey = getUserActivitiesKey('me');
  const row = { studioId: 'evening', reactionCount: 2 };
  queryClient.setQueryData(queryKey, { pages: [{ data: [row] }], pageParams: [undefined] });
  call.mockRejectedValue(new ServiceError('unavailable', 'No answer'));

  const { result } = render(() => useAddStudioActivityReactionMutation('me'));
  await act(async () => result.current.mutate({ studioId: 'evening' }));
  expect(queryClient.getQueryState(queryKey)).toMatchObject({
    data: { pages: [{ data: [{ reactionCount: 2, hasReaction: false }] }] },
    isInvalidated: true,
  });
});

test('a clap stays although the list was read before it was stored', async () => {
  const { call, queryClient, render } = startData();
  const queryKey = getUserActivitiesKey('me');
  const row = { studioId: 'evening', reactionCount: 2 };
  const list = { pages: [{ data: [row] }], pageParams: [undefined] };
  queryClient.setQueryData(queryKey, list);
  const reply = { studio: { reactionCount: 3 } };
  let store = (_reply: typeof reply) => {};
  call.mockReturnValue(
    new Promise((resolve) => {
      store = resolve;
    }),
  );

  const { result } = render(() => useAddStudioActivityReactionMutation('me'));
  await act(async () => result.current.mutate({ studioId: 'evening' }));
  // The list is read again, for example after another clap or because the network is back.
  const answers: ((answer: typeof list) => void)[] = [];
  const queryFn = () => new Promise<typeof list>((resolve) => answers.push(resolve));
  const reading = queryClient.fetchQuery({ queryKey, queryFn });
  await act(async () => store(reply));
  answers[0]?.(list);
  const clapped = { ...list, pages: [{ data: [{ ...row, hasReaction: true, reactionCount: 3 }] }] };
  answers[1]?.(clapped);
  await act(() => reading);
  expect(queryClient.getQueryData(queryKey)).toEqual(clapped);
});
