import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import {
  advanceGroupChat,
  type GroupChatInput,
  newGroupChat,
} from '@/features/chat/groupChat/GroupChatSession';
import { toChatMessage } from '@/features/chat/groupChat/toChatMessage';

const toToken = (second: number) => `17000000${second.toString().padStart(2, '0')}0000000`;

const makeMessage = (id: string, uid: string, second: number): LoungeMessageRecord =>
  toChatMessage({ timetoken: toToken(second), message: { firestoreId: id, body: id } }, { uid }, false);

const remove = (second: number, uid: string, isAdmin = false): GroupChatInput => ({
  type: 'removed',
  removal: { timeToken: toToken(second), uid, isAdmin },
});

const getIds = (inputs: readonly GroupChatInput[]) =>
  inputs.reduce(advanceGroupChat, newGroupChat).messages.map(({ id }) => id);

function* permute<T>(items: readonly T[]): Generator<T[]> {
  if (items.length === 0) yield [];
  for (const [index, item] of items.entries()) {
    for (const rest of permute(items.toSpliced(index, 1))) yield [item, ...rest];
  }
}

test('whatever the order of events, each message appears once and in its place, unless it was rightly removed', () => {
  const [first, second, third] = [
    makeMessage('a', 'ana', 1),
    makeMessage('b', 'ben', 2),
    makeMessage('c', 'cleo', 3),
  ];
  const liked = { ...first, reactions: { ...first.reactions, like: [{ uuid: 'ben', actionTimetoken: '' }] } };
  const inputs: GroupChatInput[] = [
    { type: 'arrived', message: first },
    { type: 'read', messages: [third, liked] },
    { type: 'arrived', message: third },
    { type: 'arrived', message: second },
    remove(2, 'ben'),
    remove(3, 'ana'),
  ];
  for (const order of permute(inputs)) {
    const { messages } = order.reduce(advanceGroupChat, newGroupChat);
    expect(messages).toEqual([third, liked]);
  }
  expect(getIds([...inputs, remove(3, 'ana', true)])).toEqual(['a']);
});

test("the user's message comes first until it has a time, and disappears if it can't be sent", () => {
  const unsent = { ...makeMessage('mine', 'me', 0), timeToken: '' };
  const sending: GroupChatInput[] = [
    { type: 'arrived', message: makeMessage('a', 'ana', 1) },
    { type: 'arrived', message: unsent },
    { type: 'arrived', message: makeMessage('b', 'ben', 3) },
  ];
  expect(getIds(sending)).toEqual(['mine', 'b', 'a']);
  expect(getIds([...sending, { type: 'arrived', message: makeMessage('mine', 'me', 2) }])).toEqual([
    'b',
    'mine',
    'a',
  ]);
  expect(getIds([...sending, { type: 'unsent', id: 'mine' }])).toEqual(['b', 'a']);
});

test('messages are shown before their senders are known, and removed if a sender no longer exists', () => {
  const [first, second, gone] = [
    makeMessage('a', 'ana', 1),
    makeMessage('b', 'ben', 2),
    makeMessage('c', 'nobody', 3),
  ];
  const stored = [gone, second, first].map((message) => ({ ...message, isSenderPending: true }));
  const liked = { ...second, replyCount: 1 };
  const early: GroupChatInput[] = [
    { type: 'arrived', message: liked },
    { type: 'stored', messages: stored },
  ];
  expect(early.reduce(advanceGroupChat, newGroupChat)).toMatchObject({
    messages: [stored[0], liked, stored[2]],
    hasHistory: false,
  });
  const like = { ...first.reactions, like: [{ uuid: 'me', actionTimetoken: '' }] };
  const later: GroupChatInput[] = [
    { type: 'changed', id: 'a', change: (message) => ({ ...message, reactions: like }) },
    { type: 'older', page: { _array: [liked, first], _isEnded: true } },
  ];
  const { messages } = [...early, ...later].reduce(advanceGroupChat, newGroupChat);
  expect(messages).toEqual([liked, { ...first, reactions: like }]);
});
