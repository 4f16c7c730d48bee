import { act, waitFor } from '@testing-library/react-native';
import { announceUserGone } from '@/base/session/userGone';
import { userDefault } from '@/data/users/contract/MeRecord';
import { useAuthStore } from '@/data/users/useAuthStore';
import { useConnectUser, useUserStore } from '@/data/users/viewedUser';
import { startData } from '../support/startData';

const user = (name: string, fields = {}) => ({ name, createdAt: new Date(0), ...fields });
const viewed = () => useUserStore.getState();

beforeEach(() => act(() => announceUserGone()));

test('a late answer for one user never appears on the next one’s page', async () => {
  const { call, render } = startData({
    'users/ana': user('Ana'),
    'users/ben': user('Ben'),
    'users/left': user('Left', { isDeleted: true }),
  });
  const answers: Record<string, (reply: object) => void> = {};
  call.mockImplementation(
    (_name, { userId }: { userId: string }) => new Promise((resolve) => (answers[userId] = resolve)),
  );
  const below = render(useConnectUser);
  act(() => viewed().updateUid('ana'));
  await waitFor(() => expect(answers.ana).toBeDefined());

  act(() => viewed().updateUid('ben'));
  expect(viewed().user).toBe(userDefault);
  await waitFor(() => expect(answers.ben).toBeDefined());
  await act(async () => {
    answers.ben?.({ userStudio: null });
    answers.ana?.({ userStudio: { id: 'studio of Ana' } });
  });
  expect(viewed()).toMatchObject({ user: { uid: 'ben', name: 'Ben' }, userStudio: null });

  act(() => viewed().updateUid('left'));
  await waitFor(() => expect(viewed().user.uid).toBe('dne'));
  below.unmount();
  expect(viewed()).toMatchObject({ uid: '', user: userDefault });
});

test("closing a profile doesn't reset the one below", async () => {
  const { call, render } = startData({ 'users/ana': user('Ana'), 'users/ben': user('Ben') });
  call.mockResolvedValue({ userStudio: { id: 's1' } });
  act(() => viewed().updateUid('ben'));
  const closing = render(useConnectUser);
  await waitFor(() => expect(viewed().userStudio).toMatchObject({ id: 's1', author: { name: 'Ben' } }));
  act(() => {
    viewed().updateUid('ana');
    closing.unmount();
  });
  expect(viewed().uid).toBe('ana');
});

test('the next account sees nothing of this one', () => {
  act(() => viewed().updateUid('ana'));
  useAuthStore.getState().initOnboard(true, 'highlights');
  act(() => announceUserGone());
  expect(viewed().uid).toBe('');
  expect(useAuthStore.getState().onboardState).toEqual({ highlights: false });
});
