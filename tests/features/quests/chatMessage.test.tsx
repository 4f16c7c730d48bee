import { fireEvent, screen } from '@testing-library/react-native';
import { noop } from '@/base/noop';
import type { ChatroomMessageRecord } from '@/data/quests/contract/Chatroom';
import { ChatroomInput } from '@/features/quests/chat/ChatroomInput';
import { ChatroomMessage } from '@/features/quests/chat/ChatroomMessage';
import { ChatroomMessageOptionsSheet } from '@/features/quests/chat/ChatroomMessageOptionsSheet';
import { renderApp } from '../../app/support/renderApp';

const message: ChatroomMessageRecord = {
  id: '1',
  timetoken: '17000000000000000',
  authorId: 'me',
  type: 'text',
  body: 'Hello',
  reactionsCount: { '🔥': 2 },
  reactionsSelf: {},
};

const getOffered = (names: string[]) =>
  names.filter((name) => screen.queryAllByRole('button', { name, disabled: false }).length > 0);

test.each([
  [true, ['🔥 2', '❤️ 0', 'Message options'], ['Reply in thread', 'Copy text', 'Delete message']],
  [false, ['Message options'], ['Copy text']],
])('own message in a chat that is open (%s): %j, %j', (canWrite, onRow, inSheet) => {
  const shared = { teamId: 'team', message, isBlocked: false, canWrite };
  const users = { me: { id: 'me', uid: 'me' } };
  const { unmount } = renderApp(
    <ChatroomMessage {...shared} isFocused users={users} onLongPress={noop} onPressOptions={noop} />,
  );
  expect(getOffered(['🔥 2', '❤️ 0', 'Message options'])).toEqual(onRow);
  unmount();
  renderApp(
    <ChatroomMessageOptionsSheet {...shared} isOpen setIsOpen={noop} chatroomId="room" authorName="Mia" />,
  );
  expect(getOffered(['Reply in thread', 'Copy text', 'Report', 'Delete message'])).toEqual(inSheet);
});

test('a message of nothing but blanks is not sent', () => {
  const onSend = jest.fn();
  renderApp(<ChatroomInput canWrite teamId="team" onSend={onSend} />);
  fireEvent.changeText(screen.getByLabelText('Chat input field'), ' \n');
  fireEvent.press(screen.getByRole('button', { name: 'Send message' }));
  expect(onSend).not.toHaveBeenCalled();
});
