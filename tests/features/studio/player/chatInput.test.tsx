import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { DrawerInputTab } from '@/features/studio/player/chat/DrawerInputTab';

const mockPublish = jest.fn();
const mockCount = jest.fn();
jest.mock('@/features/studio/engine/public/useStudioIsMine', () => ({ useStudioIsMine: () => true }));
jest.mock('@/features/studio/engine/public/useStudioPubnub', () => ({
  useStudioPubnub: () => ({ onMessageStudio: mockPublish }),
}));
jest.mock('@/features/studio/engine/public/useStudioUpdate', () => ({
  useStudioUpdate: () => ({ onPostStudioMessage: mockCount }),
}));

test('a text that was put back and sent again counts as one comment', async () => {
  render(<DrawerInputTab studio={{ id: 'evening' } as StudioRecord} isFocus setIsFocus={() => {}} />);
  const field = screen.getByLabelText('Chat input field');
  const send = () => act(async () => fireEvent.press(screen.getByRole('button', { name: 'Send message' })));
  fireEvent.changeText(field, 'Bravo!');
  mockPublish.mockRejectedValueOnce(new Error('refused')).mockResolvedValueOnce('17');
  await send();
  expect(field.props.value).toBe('Bravo!');
  await send();
  expect(field.props.value).toBe('');
  expect(mockCount.mock.calls).toEqual([['evening', 'message', 'Bravo!']]);
});
