import { act } from '@testing-library/react-native';
import { services } from '@/base/services';
import { useGroupQuery } from '@/data/groups/groupRecord';
import { useAcceptGroupInvite } from '@/features/onboarding/invite/useAcceptGroupInvite';
import { deleteField } from '@/platform/database/fieldOperations';
import { ServiceError } from '@/platform/ServiceError';
import { startData } from '../../../data/support/startData';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test.each([
  ['admits a user who becomes a member', 2500, 'in'],
  ["is refused if the user isn't a member after 30 seconds", undefined, 'refused'],
])('a group’s link %s', async (_, joinsAfter, outcome) => {
  const world = startData({ 'users/me': {} });
  const write = jest.spyOn(world.store, 'update');
  const { result } = world.render(() => useAcceptGroupInvite('trio', 'ana'));
  await pass(joinsAfter ?? 29_000);
  expect(result.current.acceptance).toBe('waiting');
  if (joinsAfter) world.store.set('groups/trio/group_members/me', {});
  await pass(2000);
  expect(result.current.acceptance).toBe(outcome);
  expect(write.mock.calls).toEqual([['users/me', { invitedGroup: 'trio', invitedGroupFromUserId: 'ana' }]]);
});

test('a group’s link is refused as soon as the backend has decided so', async () => {
  const world = startData({ 'users/me': {} });
  const { result } = world.render(() => useAcceptGroupInvite('trio'));
  await pass(1500);
  expect(result.current.acceptance).toBe('waiting');
  world.store.update('users/me', { invitedGroup: deleteField() });
  await pass(1000);
  expect(result.current.acceptance).toBe('refused');
});

test('after joining by a link, the group’s header counts the user too', async () => {
  const world = startData({ 'users/me': {}, 'groups/trio': { name: 'Trio', memberCount: 1 } });
  const { result } = world.render(() => {
    useAcceptGroupInvite('trio');
    return useGroupQuery({ args: { groupId: 'trio' } }).data?.data.memberCount;
  });
  await pass(500);
  expect(result.current).toBe(1);
  world.store.set('groups/trio/group_members/me', {});
  world.store.update('groups/trio', { memberCount: 2 });
  await pass(1000);
  expect(result.current).toBe(2);
});

test('a link without an answer can be retried', async () => {
  const world = startData({ 'users/me': {}, 'groups/trio/group_members/me': {} });
  const { database } = services();
  const { transaction } = database;
  database.transaction = () => Promise.reject(new ServiceError('unavailable', 'No answer.'));
  const { result } = world.render(() => useAcceptGroupInvite('trio'));
  await pass(60_000);
  expect(result.current.acceptance).toBe('failed');
  database.transaction = transaction;
  act(() => result.current.retry());
  await pass(1000);
  expect(result.current.acceptance).toBe('in');
});
