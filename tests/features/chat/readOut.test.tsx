import { AccessibilityInfo } from 'react-native';
import { toChatMessage } from '@/features/chat/groupChat/toChatMessage';
import { getLoungeLine, useReadOut } from '@/features/chat/public/useReadOut';
import { getQuestLine } from '@/features/quests/chat/chatTexts';
import { toTimetoken } from '@/format/dates';
import { renderApp } from '../../app/support/renderApp';

interface Message {
  id: string;
  authorId?: string;
  text?: string;
  /** Milliseconds after the chat was opened. */
  after?: number;
}

const START = Date.now();

function Chat({ messages, isOpen = true }: { messages: readonly Message[]; isOpen?: boolean }) {
  const toLine = ({ after = 1000, authorId = 'ana', ...message }: Message) => ({
    ...message,
    authorId,
    timetoken: toTimetoken(START + after),
  });
  useReadOut(messages, toLine, isOpen);
  return null;
}

const said = () => {
  const { calls } = jest.mocked(AccessibilityInfo.announceForAccessibility).mock;
  return calls.splice(0).map(([text]) => text);
};

beforeEach(() => jest.useFakeTimers({ now: START }));
afterEach(() => jest.useRealTimers());

test('what others write in an open chat is said once, oldest first, and when its author is known', () => {
  const old = { id: 'old', text: 'Ana: Earlier', after: -1000 };
  const { rerender } = renderApp(<Chat messages={[old]} />);
  expect(said()).toEqual([]);
  const own = { id: 'own', authorId: 'me', text: 'Me: Hello' };
  const [first, second] = [{ id: '1', text: 'Ana: Hello' }, { id: '2' }];
  rerender(<Chat messages={[second, first, own, old]} />);
  expect(said()).toEqual(['Ana: Hello']);
  rerender(<Chat messages={[{ ...second, text: 'Ben: Hi' }, first, own, old]} />);
  expect(said()).toEqual(['Ben: Hi']);
});

test('of many messages only the number is said; those that came while the chat was closed stay silent', () => {
  const many = ['4', '3', '2', '1'].map((id) => ({ id, text: `Ana: ${id}` }));
  const { rerender } = renderApp(<Chat messages={many} />);
  expect(said()).toEqual(['4 new messages']);
  const missed = { id: '5', text: 'Ana: 5', after: 2000 };
  rerender(<Chat isOpen={false} messages={[missed, ...many]} />);
  jest.setSystemTime(START + 3000);
  rerender(<Chat messages={[missed, ...many]} />);
  expect(said()).toEqual([]);
});

test('somebody whose name is hidden from the listener is called a hidden user', () => {
  const ben = { id: 'ben', uid: 'ben', name: 'Ben', isRedacted: true };
  const sent = { timetoken: toTimetoken(START), message: { body: 'Hello', messageType: 'TEXT' } };
  expect(getLoungeLine(toChatMessage(sent, ben, false)).text).toBe('Hidden user: Hello');
  const message = {
    id: '1',
    timetoken: sent.timetoken,
    authorId: 'ben',
    type: 'text',
    body: 'Hello',
  } as const;
  expect(getQuestLine(message, { ben }, false).text).toBe('Hidden user: Hello');
});
