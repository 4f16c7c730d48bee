import { services } from '@/base/services';
import { useInvitation } from '@/features/onboarding/invite/useInvitation';
import { ServiceError } from '@/platform/ServiceError';
import { startData } from '../../../data/support/startData';

jest.mock('@/platform/device/randomUuid', () => ({ randomUuid: require('node:crypto').randomUUID }));

test('each invite code uses up one invitation, however fast the button is pressed', async () => {
  // The cached record is outdated and has none.
  const { render, store, cachedMe } = startData({ 'users/me': { invitations: 1 } }, { invitations: 0 });
  const { onSubmitInviteCode } = render(useInvitation).result.current;
  const onCreated = jest.fn<void, [code: string]>();
  const presses = [onSubmitInviteCode(onCreated), onSubmitInviteCode(onCreated)];
  await expect(Promise.all(presses)).resolves.toEqual(['written', 'missing']);
  await expect(onSubmitInviteCode(onCreated)).resolves.toBe('missing');

  expect(onCreated).toHaveBeenCalledTimes(1);
  expect(store.all('invitations').map(({ id }) => id)).toEqual([onCreated.mock.lastCall?.[0]]);
  expect(store.get('users/me')?.invitations).toBe(0);
  expect(cachedMe()?.invitations).toBe(0);

  services().database.transaction = jest.fn().mockRejectedValue(new ServiceError('unavailable', 'Away'));
  await expect(onSubmitInviteCode(onCreated)).resolves.toEqual({
    error: 'Unable to create the invite code',
  });
});

test('a code whose answer was lost is found, at the next press if the network is away until then', async () => {
  const { render, store } = startData({ 'users/me': { invitations: 5 } });
  const { onSubmitInviteCode } = render(useInvitation).result.current;
  const onCreated = jest.fn<void, [code: string]>();
  const { get, transaction } = services().database;
  const lost = new ServiceError('unavailable', 'Lost on the way back');
  const press = (isAway: boolean) => {
    services().database.transaction = async (run) => {
      await transaction(run);
      throw lost;
    };
    services().database.get = isAway ? () => Promise.reject(lost) : get;
    return onSubmitInviteCode(onCreated);
  };
  await expect(press(false)).resolves.toBe('written');
  await expect(press(true)).resolves.toHaveProperty('error');
  await expect(press(false)).resolves.toBe('written');
  await expect(press(false)).resolves.toBe('written');
  const shown = onCreated.mock.calls.map(([code]) => code);
  expect(store.all('invitations').map(({ id }) => id)).toEqual(shown);
  expect(store.get('users/me')?.invitations).toBe(2);
});
