import { userDefault } from '@/data/users/contract/MeRecord';
import { isGreeted } from '@/features/onboarding/invite/isGreeted';

test.each([
  ['the personal link through which the account was created', { inviteFromId: 'selma' }, true],
  ["somebody else's personal link", { inviteFromId: 'paolo' }, false],
  ["the user's own personal link", { inviteFromId: 'me' }, false],
  ['a group link', { inviteFromGroup: 'trio', inviteFromGroupFromUserId: 'paolo' }, true],
  ['the news that a friend joined', { inviteForId: 'mei' }, true, true],
  ['the news that a stranger joined', { inviteForId: 'paolo' }, false, false],
  ['news that can’t be checked yet', { inviteForId: 'mei', inviteFromId: 'selma' }, undefined, undefined],
  ['a link without a person or group', {}, false],
])('%s', (_, params, expected, hasInvited = undefined) => {
  const me = { ...userDefault, uid: 'me', invitedUser: 'selma' };
  expect(isGreeted(params, me, hasInvited)).toBe(expected);
});
