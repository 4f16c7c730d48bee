import { render, screen } from '@testing-library/react-native';
import { generateVirelMessage, makeChatLogItem } from '@/features/studio/engine/public/chatLog';
import { makeDraft, type StudioEvent } from '@/features/studio/engine/public/StudioEvent';
import { ChatLogItem } from '@/features/studio/player/chat/ChatLogItem';
import { ChatMessage } from '@/features/studio/player/chat/ChatMessage';

jest.mock('@/data/users/MeContext', () => ({ useMe: () => ({ me: { uid: 'ada' } }) }));
jest.mock('@/data/users/usersById', () => ({ useUsersQuery: () => ({}) }));
jest.mock('@/features/studio/engine/public/studioHooks', () => ({
  ...jest.requireActual('@/features/studio/engine/public/studioHooks'),
  useStudioPubnub: () => ({}),
}));

test.each<[string, StudioEvent, boolean]>([
  ['a hint from the app', generateVirelMessage({ body: 'Welcome!' }), true],
  [
    "the user's message in flight",
    makeDraft({ type: 'MESSAGE_STUDIO', body: 'Hi!', uid: 'ada', name: 'Ada' }),
    false,
  ],
])('only hints are marked as private: %s', (_, event, isPrivate) => {
  render(
    <ChatMessage
      event={event}
      studioId="evening"
      canLike
      isSelected={false}
      onPress={jest.fn()}
      onLongPress={jest.fn()}
    />,
  );
  expect(screen.queryAllByText('Only visible to you')).toHaveLength(isPrivate ? 1 : 0);
  expect(screen.queryByRole('button', { name: 'Like' })).toBeNull();
});

test('a row that is recycled for another line shows the emoji of that line', () => {
  const line = (body: string, emoji: string) =>
    makeChatLogItem({ body, isPrivate: false, emojiOptions: [emoji], studioId: 'evening' });
  const { rerender } = render(<ChatLogItem event={line('Ada takes a break', '⏳')} />);
  rerender(<ChatLogItem event={line('Ada is back!', '🎶')} />);
  screen.getByText(/^🎶 Ada is back!/);
});
