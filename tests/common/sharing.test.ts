import { installServices, type Services } from '@/base/services';
import { useBranchLinkGroup, useBranchLinkProfile } from '@/common/links/sharing';
import { copyText } from '@/platform/clipboard/copyText';
import { shareText } from '@/platform/share/shareText';
import { useToastStore } from '@/ui/notices/toasts';
import { startData } from '../data/support/startData';

jest.mock('@/platform/clipboard/copyText', () => ({ copyText: jest.fn(async () => undefined) }));
jest.mock('@/platform/share/shareText', () => ({ shareText: jest.fn(async () => true) }));

function start() {
  const { render } = startData();
  const services = {
    deepLinks: { createLink: jest.fn(async () => 'https://l.example/1') },
    analytics: { track: jest.fn() },
    errors: { captureMessage: jest.fn() },
  };
  installServices(services as unknown as Services);
  return { render, ...services };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a shared group leads to an invitation, and the share is counted', async () => {
  const { render, deepLinks, analytics } = start();
  const { result } = render(() => useBranchLinkGroup({ id: 'g1', name: 'Duos', avatarUrl: '' }));
  await result.current.showShareSheet();
  const path = 'app-invite?inviteFromGroup=g1&inviteFromGroupFromUserId=me';
  expect(deepLinks.createLink).toHaveBeenCalledWith(
    expect.objectContaining({
      path,
      title: 'Join Duos on Virel',
      imageUrl: expect.stringContaining('VirelBanner'),
      feature: 'GroupInviteScreen',
    }),
  );
  expect(shareText).toHaveBeenCalledWith(expect.objectContaining({ url: 'https://l.example/1' }));
  expect(analytics.track).toHaveBeenCalledWith('User Created Invite Link', { invite_path: path });
});

test('a link is copied, or an error is shown if the service gives none', async () => {
  const { render, deepLinks } = start();
  const { result } = render(() => useBranchLinkProfile({ uid: 'u1', name: 'Ada' }));
  await result.current.generateLinkAndCopy();
  expect(copyText).toHaveBeenCalledWith('https://l.example/1');
  expect(useToastStore.getState().toasts).toEqual([
    expect.objectContaining({ body: 'Copied to clipboard.' }),
  ]);

  deepLinks.createLink.mockRejectedValue(new Error('offline'));
  await result.current.generateLinkAndCopy();
  expect(copyText).toHaveBeenCalledTimes(1);
  expect(useToastStore.getState().toasts).toMatchObject([
    { body: 'Unable to create the link', isError: true },
    {},
  ]);
});
