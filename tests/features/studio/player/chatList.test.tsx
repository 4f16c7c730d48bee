import { act, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { StudioEngineContext } from '@/features/studio/engine/StudioEngineContext';
import { StudioChatList } from '@/features/studio/player/chat/StudioChatList';
import { toTimetoken } from '@/format/dates';
import { renderApp } from '../../../app/support/renderApp';
import { FakeStudios } from '../engine/FakeStudios';

const users = { ben: { name: 'Ben' }, cleo: { name: 'Cleo' }, dora: { name: 'Dora' } };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ["somebody else's studio hides whom the reader or its player has blocked", 'ada', ['Dora']],
  ["the reader's own studio hides whom they block now, not whom its record names", 'me', ['Cleo', 'Dora']],
])('the chat of %s', async (_, authorId, heard) => {
  const device = new FakeStudios().device('me');
  const studio = { id: 'evening', authorId, blocklist: ['cleo'] } as Partial<StudioRecord> as StudioRecord;
  renderApp(
    <StudioEngineContext.Provider value={device}>
      <StudioChatList studio={studio} canLike />
    </StudioEngineContext.Provider>,
    { 'http-getUsers': () => ({ users }) },
    { blocklist: ['ben'] },
  );
  const messages = Object.keys(users).map((publisher, index) => ({
    publisher,
    timetoken: toTimetoken(Date.now() + index),
    customMessageType: 'MESSAGE_STUDIO',
    message: { type: 'MESSAGE_STUDIO', body: 'Bravo!' },
  }));
  act(() => device.engine.chat.addMessages(messages));
  await act(() => jest.advanceTimersByTimeAsync(1000));

  const lines = heard.map((name) => `${name}: Bravo!`);
  for (const line of lines) screen.getByLabelText(line);
  expect(screen.getAllByText('Bravo!')).toHaveLength(lines.length);
  const { calls } = jest.mocked(AccessibilityInfo.announceForAccessibility).mock;
  expect(calls.splice(0).flat()).toEqual(lines);
});

test('a chat whose newest pages are all from somebody blocked shows what others said before', async () => {
  const studios = new FakeStudios();
  const device = studios.device('me');
  const { chat } = device.engine;
  const say = (publisher: string, body: string) =>
    studios.publish(publisher, {
      channel: 'studio.evening',
      message: { type: 'MESSAGE_STUDIO', body },
      customMessageType: 'MESSAGE_STUDIO',
    });
  say('dora', 'Good evening!');
  for (let count = 0; count < 12; count++) say('ben', 'Louder!');
  say('cleo', 'Lovely!');
  for (let count = 0; count < 25; count++) say('ben', 'Faster!');
  chat.startChat('studio.evening');
  const studio = { id: 'evening', authorId: 'ada', blocklist: [] as string[] } as StudioRecord;
  renderApp(
    <StudioEngineContext.Provider value={device}>
      <StudioChatList studio={studio} canLike />
    </StudioEngineContext.Provider>,
    { 'http-getUsers': () => ({ users }) },
    { blocklist: ['ben'] },
  );
  void chat.readNewest();
  for (let page = 0; page < 6; page++) await act(() => jest.advanceTimersByTimeAsync(100));
  for (const text of ['Lovely!', 'Good evening!']) screen.getByText(text);
  expect(screen.queryByText('Faster!')).toBeNull();
});
