import { services } from '@/base/services';
import { useInvitation } from '@/features/onboarding/invite/useInvitation';
import { ServiceError } from '@/platform/ServiceError';
import { startData } from '../../../data/support/startData';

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
