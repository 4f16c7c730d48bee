/*
 * Creates a shared link, opens it and reads its parameters back. The links ask for the opened
 * address at each call, so changing the variable is enough to open another one. An address of
 * another site gives no parameters.
 */
import { plainDeepLinks } from '@/platform/deepLinks/plainDeepLinks';

test('the parameters of a shared link lead to what was shared', async () => {
  let opened: string | null = null;
  const links = plainDeepLinks('https://virel.example', async () => opened);
  expect(await links.getLatestParams()).toEqual({});
  const path = 'app-invite?inviteFromId=ada';
  opened = await links.createLink({ path });
  expect(opened).toBe(`https://virel.example/${path}`);
  expect(await links.getFirstParams()).toEqual({ $deeplink_path: path });
  opened = 'https://elsewhere.example/app-invite';
  expect(await links.getLatestParams()).toEqual({});
});
