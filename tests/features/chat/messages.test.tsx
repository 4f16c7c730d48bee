import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { noop } from '@/base/noop';
import { VirelAdminUid } from '@/base/systemAccount';
import type { LoungeMessageRecord } from '@/data/contract/HighlightRecord';
import { toChatMessage } from '@/features/chat/groupChat/toChatMessage';
import { LoungeMessage } from '@/features/chat/public/LoungeMessage';
import { LoungeMessageOptions } from '@/features/chat/public/LoungeMessageOptions';
import { withLike } from '@/features/chat/public/messageLikes';
import { useThreadStore } from '@/features/chat/public/useThreadStore';
import { toTimetoken } from '@/format/dates';
import { onCopyToClipboard } from '@/ui/texts/onCopyToClipboard';
import { renderApp, settle } from '../../app/support/renderApp';

jest.mock('@/common/VirelPubNubProvider', () => ({ usePubNub: () => ({}) }));
jest.mock('@/ui/texts/onCopyToClipboard', () => ({ onCopyToClipboard: jest.fn() }));

const makeMessage = (uid: string, fields: Partial<LoungeMessageRecord> = {}): LoungeMessageRecord => ({
  ...toChatMessage(
    {
      timetoken: '17000000000000000',
      message: { firestoreId: `of-${uid}`, body: 'Hello', messageType: 'TEXT' },
    },
    { uid, name: `Name of ${uid}` },
    false,
  ),
  ...fields,
});

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(onCopyToClipboard).mockClear();
});
afterEach(() => jest.useRealTimers());

const ADMIN_ON_OTHERS = ['Reply in thread', 'Copy text', 'Block and remove member', 'Delete message'];
test.each<[string, Partial<Parameters<typeof LoungeMessageOptions>[0]>, string[]]>([
  ['a member, on others', {}, ['Reply in thread', 'Copy text', 'Report']],
  [
    'a member, on their own',
    { message: makeMessage('me') },
    ['Reply in thread', 'Copy text', 'Delete message'],
  ],
  ['an admin, on others', { isAdmin: true }, ADMIN_ON_OTHERS],
  ['an admin in a thread', { isAdmin: true, hideReply: true, hideHighlight: true }, ADMIN_ON_OTHERS.slice(1)],
  ['an admin of a challenge', { isAdmin: true, channel: 'challenge.1' }, ['Copy text', 'Delete message']],
  [
    'an admin, on their own',
    { isAdmin: true, message: makeMessage('me') },
    ['Reply in thread', 'Copy text', 'Mark as highlight', 'Delete message'],
  ],
  [
    'an admin, on their own highlight',
    { isAdmin: true, message: makeMessage('me', { isHighlight: true }) },
    ['Reply in thread', 'Copy text', 'Delete message'],
  ],
  [
    'a welcome line',
    { isAdmin: true, message: makeMessage(VirelAdminUid, { isPrivate: true }) },
    ['Copy text'],
  ],
  ['a message in flight', { message: makeMessage('me', { timeToken: '' }) }, ['Copy text']],
])('message options: %s', async (_who, props, labels) => {
  renderApp(
    <LoungeMessageOptions
      isOpen
      setIsOpen={noop}
      message={makeMessage('ana')}
      channel="group.bow"
      isAdmin={false}
      onPressDelete={noop}
      {...props}
    />,
  );
  await settle();
  const known = [...ADMIN_ON_OTHERS, 'Mark as highlight', 'Report'];
  const shown = screen
    .getAllByRole('button')
    .map((button) => known.filter((label) => within(button).queryByText(label)));
  expect(shown.flat()).toEqual(labels);
});

test('a reply can be deleted once it is stored', async () => {
  const reply = makeMessage('me', { isReply: true, timeToken: '' });
  useThreadStore.setState({ inFlight: [reply] });
  renderApp(
    <LoungeMessageOptions
      isOpen
      setIsOpen={noop}
      message={reply}
      channel="group.bow"
      isAdmin={false}
      onPressDelete={noop}
    />,
  );
  await settle();
  expect(screen.queryByText('Delete message')).toBeNull();
  act(() => useThreadStore.setState({ inFlight: [] }));
  expect(screen.getByText('Delete message')).toBeVisible();
});

test.each<[LoungeMessageRecord['messageType'], string, string | undefined]>([
  ['TEXT', 'Bars 3 to 5', 'Bars 3 to 5'],
  ['IMAGETEXT', '/bars.png Bars 3  to 5', 'Bars 3  to 5'],
  ['IMAGE', '/bars.png', undefined],
])('%s: only the visible text of a message can be copied', async (messageType, body, copied) => {
  renderApp(
    <LoungeMessageOptions
      isOpen
      setIsOpen={noop}
      message={makeMessage('ana', { messageType, body })}
      channel="group.bow"
      isAdmin={false}
      onPressDelete={noop}
    />,
  );
  await settle();
  const copy = screen.queryByText('Copy text');
  if (copy) fireEvent.press(copy);
  expect(jest.mocked(onCopyToClipboard).mock.lastCall?.[0]).toBe(copied);
});

test('a recycled row shows the likes of its new message, and a double tap likes it', () => {
  const onLike = jest.fn();
  const liked = makeMessage('ana', { reactions: withLike({}, 'me', true) });
  const { rerender } = renderApp(<LoungeMessage message={liked} onLike={onLike} />);
  expect(screen.getByRole('button', { name: 'Unlike, 1' })).toBeOnTheScreen();
  const other = makeMessage('ben');
  rerender(<LoungeMessage message={other} onLike={onLike} />);
  expect(screen.queryByRole('button', { name: /ike, / })).toBeNull();

  const tap = (pause: number) => {
    act(() => jest.advanceTimersByTime(pause));
    fireEvent.press(screen.getByLabelText(/^Name of ben: Hello, /));
  };
  for (const pause of [0, 600, 400, 400]) tap(pause);
  expect(onLike.mock.calls).toEqual([[other]]);
});

test('the options and the thread of a message open only once its sender is known', () => {
  const [onLongPress, onPressReply] = [jest.fn(), jest.fn()];
  const show = (fields: Partial<LoungeMessageRecord>) => (
    <LoungeMessage
      message={makeMessage('ana', { replyCount: 1, ...fields })}
      onLongPress={onLongPress}
      onPressReply={onPressReply}
    />
  );
  const tryBoth = () => {
    fireEvent(screen.getByLabelText(/^(Name of ana: )?Hello, /), 'accessibilityAction');
    fireEvent.press(screen.getByRole('button', { name: '1 reply' }));
    return [onLongPress.mock.calls.length, onPressReply.mock.calls.length];
  };
  const { rerender } = renderApp(show({ name: undefined, isSenderPending: true }));
  expect(tryBoth()).toEqual([0, 0]);
  rerender(show({}));
  expect(tryBoth()).toEqual([1, 1]);
});

test('a long press on a message’s picture opens the options too', () => {
  const onLongPress = jest.fn();
  const message = makeMessage('ana', { messageType: 'IMAGETEXT', body: '/stand.png My stand' });
  renderApp(<LoungeMessage message={message} onLongPress={onLongPress} />);
  fireEvent(screen.getByRole('button', { name: 'Picture' }), 'longPress');
  expect(onLongPress).toHaveBeenCalledWith(message);
});

test('a reply that was just sent shows its time, too', async () => {
  const timeCreated = toTimetoken(new Date(2025, 2, 1, 18, 5));
  const reply = makeMessage('me', { isReply: true, timeToken: '', timeCreated });
  renderApp(
    <LoungeMessageOptions
      isOpen
      setIsOpen={noop}
      message={reply}
      channel="group.bow"
      isAdmin={false}
      onPressDelete={noop}
    />,
  );
  await settle();
  expect(screen.getByText('Sent on Mar 1 at 6:05 pm')).toBeOnTheScreen();
});

test('only the system account can post system messages', () => {
  const line = (uid: string) => <LoungeMessage message={makeMessage(uid, { messageType: 'SYSTEM' })} />;
  const { rerender } = renderApp(line('ben'));
  expect(screen.getByText('Name of ben')).toBeOnTheScreen();
  rerender(line(VirelAdminUid));
  expect(screen.queryByText(/^Name of/)).toBeNull();
  expect(screen.getByText('Hello')).toBeOnTheScreen();
});
