import { act } from '@testing-library/react-native';
import { useSendInvites } from '@/features/groups/invite/useSendInvites';
import { useToastStore } from '@/ui/notices/toasts';
import { startData } from '../../data/support/startData';

test('only successful invitations are counted, and each reason for a refusal is shown once', async () => {
  const { call, render } = startData();
  const refused = { status: 'error', message: 'They can’t be invited' };
  call.mockImplementation(async (_, { userId }: { userId: string }) =>
    userId < 'c' ? { status: 'ok' } : refused,
  );
  const sendInvites = render(useSendInvites).result.current;
  await act(() => sendInvites('trio', ['a', 'b', 'c', 'd']));
  expect(useToastStore.getState().toasts.map(({ body }) => body)).toEqual([
    '2 members invited',
    'They can’t be invited',
  ]);
});
