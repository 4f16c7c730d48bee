import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { toChatMessage } from '@/features/chat/groupChat/toChatMessage';
import { findUnread, getChatRows, getNeighbourhood } from '@/features/groups/chat/chatRows';
import { toTimetoken } from '@/format/dates';

const write = (
  uid: string,
  time: string,
  fields: Partial<LoungeMessageRecord> = {},
): LoungeMessageRecord => ({
  ...toChatMessage({ timetoken: toTimetoken(new Date(time)), message: { body: time } }, { uid }, true),
  ...fields,
});

test('each day starts with a date and a sender, except for the newest message', () => {
  const rows = [
    write('ana', '2025-03-02T10:02'),
    write('ana', '2025-03-02T10:01'),
    write('ana', '2025-03-02T09:00'),
    write('ana', '2025-03-01T23:59'),
  ];
  expect(rows.map((_row, index) => getNeighbourhood(rows, index))).toEqual([
    { isNewDay: false, prevUser: '' },
    { isNewDay: false, prevUser: 'ana' },
    { isNewDay: true, prevUser: '' },
    { isNewDay: false, prevUser: '' },
  ]);
});

test('unread is what others wrote since the last visit, except for what arrived in front of the user', () => {
  const rows = [5, 4, 3, 2, 1, 0].map((minute) =>
    write(minute === 1 ? 'me' : 'ana', `2025-03-02T10:0${minute}`, { id: `${minute}` }),
  );
  const tokenOf = (minute: number) => rows.find(({ id }) => id === `${minute}`)?.timeToken ?? '';
  const readUntil = new Date('2025-03-02T10:00').getTime();
  const getIds = (after?: number, until?: number) => {
    const arrivals = after && until ? { after: tokenOf(after), until: tokenOf(until) } : undefined;
    return findUnread(rows, { readUntil, arrivals }, 'me').map(({ id }) => Number(id));
  };
  expect(getIds()).toEqual([5, 4, 3, 2]);
  expect(getIds(2, 2)).toEqual([5, 4, 3, 2]);
  expect(getIds(2, 4)).toEqual([5, 2]);
  expect(findUnread(rows, undefined, 'me')).toEqual([]);
});

test('administrators of a new group are welcomed first, then told about highlights', () => {
  const getIds = (messages: LoungeMessageRecord[], isAdmin = true) =>
    getChatRows(messages, isAdmin).map(({ id }) => id);
  const first = write('ana', '2025-03-01T10:00', { id: 'first' });
  expect(getIds([])).toEqual(['welcome2']);
  expect(getIds([first])).toEqual(['welcome3', 'first']);
  expect(getIds([{ ...first, isHighlight: true }])).toEqual(['first']);
  expect(getIds([], false)).toEqual([]);
  expect(getIds([first], false)).toEqual(['first']);
});
