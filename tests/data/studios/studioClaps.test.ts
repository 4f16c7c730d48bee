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
