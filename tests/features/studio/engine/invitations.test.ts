import type { StudioEngine } from '@/features/studio/engine/StudioEngine';
import { studioWrites } from '@/features/studio/engine/studioWrites';
import { ServiceError } from '@/platform/ServiceError';
import { startData } from '../../../data/support/startData';

test('an invitation whose answer was lost counts as sent if the studio has it', async () => {
  const { call, queryClient, store } = startData({ 'studios/evening': { timeCreated: new Date() } });
  const { onSubmitStudioInvites } = studioWrites({ host: { queryClient } } as unknown as StudioEngine);
  const invite = (uid: string) => onSubmitStudioInvites({ id: 'evening' }, [uid]);
  call.mockRejectedValueOnce(new ServiceError('unavailable', 'Lost on the way there'));
  expect(await invite('ana')).toEqual({ error: 'Unable to send the invitation' });
  call.mockImplementationOnce(async () => {
    store.update('studios/evening', { invites: ['ana'] });
    throw new ServiceError('unavailable', 'Lost on the way back');
  });
  expect(await invite('ana')).toBe('written');
});
