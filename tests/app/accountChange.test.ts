import { announceUserGone } from '@/base/session/userGone';
import { sendInTurn } from '@/data/calls/sendInTurn';
import { userDefault } from '@/data/users/contract/MeRecord';
import type { StudioChat } from '@/features/studio/engine/StudioChat';
import type { StudioHost } from '@/features/studio/engine/StudioHost';
import { StudioPublisher } from '@/features/studio/engine/StudioPublisher';

const publish = jest.fn<Promise<string>, unknown[]>();

const studio = new StudioPublisher(
  { messaging: { publish }, getMe: () => userDefault, makeId: () => 'id' } as unknown as StudioHost,
  { showWhileSending: async () => undefined } as unknown as StudioChat,
);

test.each([
  ['group', (text: string) => sendInTurn('group.bow', () => publish(text))],
  ['studio', (text: string) => studio.onMessageStudio(text, 'morning')],
])('a %s message that waits its turn at sign-out is never sent under the next account', async (_, send) => {
  publish.mockReset().mockResolvedValue('17');
  let answer = (_timetoken: string) => {};
  publish.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const first = send('one');
  const second = expect(send('two')).rejects.toThrow('account');
  await Promise.resolve();
  announceUserGone();
  answer('16');
  await expect(first).resolves.toBe('16');
  await second;
  expect(publish).toHaveBeenCalledTimes(1);
  await expect(send('three')).resolves.toBe('17');
});
