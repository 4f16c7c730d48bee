import { getLinkedStudioId, getLinkTarget } from '@/common/links/getLinkTarget';
import { getUriFromLaunchUrl } from '@/common/links/getUriFromLaunchUrl';
import { paths } from '@/common/links/PathDefinitions';

/** Resolves a link like the app does when a link opens it. */
const open = (url: string) => getLinkTarget(getUriFromLaunchUrl(url) ?? url);

test.each([
  ['virel://users/42', 'Profile', { userId: '42' }],
  ['https://virel.example/users/42/', 'Profile', { userId: '42' }],
  ['virel://users/42?utm=mail&source=x', 'Profile', { userId: '42' }],
  ['virel://users?userId=42&utm=mail', 'Profile', { userId: '42' }],
  ['virel://groups?groupId=g1', 'GroupChat', { groupId: 'g1' }],
  ['groups?groupId=g1', 'GroupChat', { groupId: 'g1' }],
  ['virel://groups/g1', 'GroupPreview', { groupId: 'g1' }],
  ['virel://groups', 'MyGroups', undefined],
  ['virel://songs?songId=s1&postId=p1', 'WorkPost', { songId: 's1', postId: 'p1' }],
  ['virel://songs?songId=s1', 'Work', { songId: 's1' }],
  ['virel://songs/s1/questions/p1', 'WorkQuestion', { songId: 's1', postId: 'p1' }],
  ['virel://quests?teamId=t1', 'QuestDetails', { teamId: 't1' }],
  ['virel://app-invite?inviteFromId=u1&isAdmin=true', 'AppInviteAccepted', { inviteFromId: 'u1' }],
  ['virel://create-studio?perform=true&songId=a%2Fb', 'CreateStudio', { perform: 'true' }],
  ['virel://shop/outfits', 'ShopCategory', { category: 'outfits' }],
  [
    'virel://challenges/c1/highlights',
    'Challenge',
    { challengeId: 'c1', screen: 'Preview', params: { tab: 'highlights' } },
  ],
])('%s opens %s', (url, route, params) => {
  expect(open(url)).toEqual({ route, params });
});

test('links to tabs select them, and links that contain "explore" stay as they are', () => {
  expect(open('virel://home')).toEqual({ tab: 'Dashboard' });
  expect(open('virel://explore?tab=live')).toEqual({ tab: 'Explore' });
  expect(getUriFromLaunchUrl('virel://users?userId=explorer')).toBeUndefined();
});

test.each([
  'virel://users',
  'virel://users?userId=a&userId=b',
  'virel://users/a%2Fb',
  'virel://users/a?userId=a%2F..%2Fb',
  'virel://users/:userId',
  'virel://me',
  'virel://constructor',
  'virel://studios/abc',
  'https://elsewhere.example/users/42',
  'mailto:users/42',
  '',
])('"%s" opens nothing', (url) => {
  expect(open(url)).toBeUndefined();
});

test('a studio link gives only the id of the studio', () => {
  expect(getLinkedStudioId('virel://studios/abc?utm=push')).toBe('abc');
  expect(getLinkedStudioId('virel://studios-attended')).toBeUndefined();
  expect(getLinkedStudioId('virel://studios/a%2Fb')).toBeUndefined();
});

test('shared links open what was shared', () => {
  expect(open(`virel://${paths.profile({ userId: 'u1' })}`)).toEqual({
    route: 'Profile',
    params: { userId: 'u1' },
  });
  expect(paths.appInvite({ inviteFromGroupFromUserId: 'u', inviteFromGroup: 'g' })).toBe(
    'app-invite?inviteFromGroup=g&inviteFromGroupFromUserId=u',
  );
  expect(paths.appInvite({})).toBe('app-invite');
});
