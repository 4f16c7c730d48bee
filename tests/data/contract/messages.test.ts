import { highlightConverter } from '@/data/contract/HighlightRecord';
import { groupInviteConverter } from '@/data/groups/contract/GroupInviteRecord';
import { groupConverter, toGroupDocument } from '@/data/groups/contract/GroupRecord';
import { notificationConverter } from '@/data/news/contract/UserNotification';

const time = new Date(1_700_000_000_000);

test('a group can be read from its name alone, and its texts are trimmed when written', () => {
  const group = groupConverter({ name: 'Bow & Beyond' }, 'g1');
  expect(group).toMatchObject({
    memberCount: 1,
    spotlightIndex: -1,
    isPublic: false,
    tags: '',
    instruments: [],
  });
  expect(group.lastMessageTime).toBeUndefined();
  expect(() => groupConverter(undefined, 'g1')).toThrow('No data found in request');
  expect(toGroupDocument({ name: ' Bow ', description: ' All strings ' })).toEqual({
    name: 'Bow',
    description: 'All strings',
    avatarUrl: '',
    isPublic: false,
    level: '',
    purpose: '',
    tags: '',
    instruments: [],
  });
  expect(groupInviteConverter({ invitedBy: 'ana', timeCreated: time, isDenied: false }, 'g1')).toEqual({
    invitedBy: 'ana',
    timeCreated: time,
    isDenied: false,
    groupId: 'g1',
    authorId: 'ana',
    inviteTimeCreated: time,
  });
});

test('a stored message looks like a live one', () => {
  const message = highlightConverter({ authorId: 'ana', body: 'shit happens', timeCreated: time }, 'm1');
  expect(message).toMatchObject({
    id: 'm1',
    firestoreId: 'm1',
    uid: 'ana',
    timeCreated: '17000000000000000',
    reactions: { like: [], remove: [], reply: [] },
  });
  expect(message.body).not.toContain('shit');
  expect(
    highlightConverter({ uid: 'ben', authorId: 'ana', timeCreated: '17000000000001234' }, 'm1'),
  ).toMatchObject({ uid: 'ben', timeCreated: '17000000000001234' });
});

test('a notification names what it is about; one without author or time is left out', () => {
  const stored = {
    author: { id: 'ana' },
    timeCreated: time,
    notificationType: 19,
    groupName: 'Bow & Beyond',
  };
  expect(notificationConverter(stored, 'n1')).toMatchObject({
    authorId: 'ana',
    hasAction: false,
    extraData: {},
  });
  const toGroupName = (fields: object) => notificationConverter({ ...stored, ...fields }, 'n1')?.groupName;
  expect(toGroupName({ extraData: { songName: 'Syrinx' } })).toBe('Syrinx');
  expect(toGroupName({ extraData: { songName: '' } })).toBe('Bow & Beyond');
  expect(toGroupName({ groupName: null })).toBe('the group');
  expect(notificationConverter({ ...stored, author: undefined }, 'n1')).toBeUndefined();
  expect(notificationConverter({ ...stored, timeCreated: null }, 'n1')).toBeUndefined();
});
