import type { Fields } from '@/data/contract/fields';
import { highlightConverter } from '@/data/contract/HighlightRecord';
import { MESSAGE_FIELDS } from '@/data/contract/messageFields';
import { groupInviteConverter } from '@/data/groups/contract/GroupInviteRecord';
import { groupConverter, toGroupDocument } from '@/data/groups/contract/GroupRecord';
import { GROUP_FIELDS } from '@/data/groups/contract/groupFields';
import { notificationConverter } from '@/data/news/contract/UserNotification';
import { studioFromFirestore } from '@/data/studios/contract/StudioRecord';
import { STUDIO_FIELDS } from '@/data/studios/contract/studioFields';
import { userMeAuthConverter } from '@/data/users/contract/MeRecord';
import { userConverter } from '@/data/users/contract/UserRecord';
import { USER_FIELDS } from '@/data/users/contract/userFields';
import { songMinConverter } from '@/data/works/contract/SongRecord';
import { SONG_FIELDS } from '@/data/works/contract/songFields';
import type { DocumentData } from '@/platform/database/Database';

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

test.each<[string, (data: DocumentData) => object, Fields]>([
  ['a person', (data) => userConverter(data, 'x'), USER_FIELDS],
  ['the signed-in user', (data) => userMeAuthConverter(data, 'x'), USER_FIELDS],
  ['a group', (data) => groupConverter(data, 'x'), GROUP_FIELDS],
  ['a studio', (data) => studioFromFirestore(data, 'x'), STUDIO_FIELDS],
  ['a work', (data) => songMinConverter(data, 'x'), SONG_FIELDS],
  ['a message', (data) => highlightConverter(data, 'x'), MESSAGE_FIELDS],
])('%s with values of other types is read as if they were missing', (_, convert, fields) => {
  const known = { createdAt: time, timeCreated: time };
  const odd = Object.fromEntries(Object.keys(fields).map((field) => [field, [[{}]]]));
  expect(convert({ ...odd, ...known })).toEqual(convert(known));
});
