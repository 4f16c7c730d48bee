import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { DrawerInputTab } from '@/features/studio/player/chat/DrawerInputTab';

const mockPublish = jest.fn();
const mockCount = jest.fn();
jest.mock('@/features/studio/engine/public/studioHooks', () => ({
  ...jest.requireActual('@/features/studio/engine/public/studioHooks'),
  useStudioPubnub: () => ({ onMessageStudio: mockPublish }),
  useStudioUpdate: () => ({ onPostStudioMessage: mockCount }),
}));
jest.mock('@/data/studios/useStudioIsMine', () => ({
  useStudioIsMine: () => true,
}));

afterEach(() => jest.useRealTimers());

function renderInput(id: string) {
  render(<DrawerInputTab studio={{ id } as StudioRecord} isFocus setIsFocus={() => {}} />);
  const press = () => fireEvent.press(screen.getByRole('button', { name: 'Send message' }));
  return { field: screen.getByLabelText('Chat input field'), send: () => act(async () => press()) };
}

test('texts that could not be sent return to the field in their order', async () => {
  const { field, send } = renderInput('morning');
  const refusals: (() => void)[] = [];
  mockPublish.mockImplementation(() => new Promise((_, reject) => refusals.push(() => reject(new Error()))));
  for (const text of ['First', 'Second']) {
    fireEvent.changeText(field, text);
    await send();
  }
  for (const refuse of refusals) await act(async () => refuse());
  expect(field.props.value).toBe('First Second');
});

test('a text that was put back and sent again counts as one comment', async () => {
  const { field, send } = renderInput('evening');
  fireEvent.changeText(field, 'Bravo!');
  mockPublish.mockRejectedValueOnce(new Error('refused')).mockResolvedValueOnce('17');
  await send();
  expect(field.props.value).toBe('Bravo!');
  await send();
  expect(field.props.value).toBe('');
  expect(mockCount.mock.calls).toEqual([['evening', 'message', 'Bravo!']]);
});

test('a double tap that closes the emoji leaves the field alone, and the next tap gets there', async () => {
  jest.useFakeTimers();
  const user = userEvent.setup();
  const setIsFocus = jest.fn();
  render(<DrawerInputTab studio={{ id: 'noon' } as StudioRecord} setIsFocus={setIsFocus} />);
  const pause = () => act(async () => jest.advanceTimersByTime(1000));
  await pause();
  await user.press(screen.getByRole('button', { name: 'Show emoji' }));
  await pause();
  await user.press(screen.getByRole('button', { name: 'Close emoji' }));
  await user.type(screen.getByLabelText('Chat input field'), 'A');
  expect(setIsFocus).not.toHaveBeenCalledWith(true);
  await pause();
  await user.type(screen.getByLabelText('Chat input field'), 'A');
  expect(setIsFocus).toHaveBeenCalledWith(true);
});
