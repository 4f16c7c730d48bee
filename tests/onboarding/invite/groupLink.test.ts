import { act } from '@testing-library/react-native';
import { useAcceptGroupInvite } from '@/onboarding/invite/useAcceptGroupInvite';
import { startData } from '../../data/support/startData';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test.each([
  ['greets whoever has been let in', 2500, 'in'],
  ['no longer works when nobody has been after 30 seconds', undefined, 'refused'],
])('a group’s link %s', async (_, joinsAfter, outcome) => {
  const world = startData({ 'users/me': {} });
  const write = jest.spyOn(world.store, 'update');
  const { result } = world.render(() => useAcceptGroupInvite('trio', 'ana'));
  await pass(joinsAfter ?? 29_000);
  expect(result.current).toBe('waiting');
  if (joinsAfter) world.store.set('groups/trio/group_members/me', {});
  await pass(2000);
  expect(result.current).toBe(outcome);
  expect(write.mock.calls).toEqual([['users/me', { invitedGroup: 'trio', invitedGroupFromUserId: 'ana' }]]);
});
