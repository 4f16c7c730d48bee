import { dice } from './dice';
import { FakeStudios } from './FakeStudios';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([1, 2, 3])('twenty devices join, chat and leave on a bad network (%i)', async (seed) => {
  const roll = dice(seed);
  const backend = new FakeStudios();
  backend.open('s1', 'ada');
  backend.replyDelay = () => roll(4000);
  backend.deliveryDelay = () => roll(800);
  backend.refuses = ({ action }) => action !== 'leave' && roll(5) === 0;

  const devices = Array.from({ length: 20 }, (_, index) => {
    const device = backend.device(`u${index}`);
    setTimeout(() => device.docked.setListeningToStudio('s1'), roll(3000));
    for (const word of [1, 2, 3]) {
      setTimeout(
        () => void device.engine.publisher.onMessageStudio(`${word} of u${index}`, 's1'),
        2000 + roll(8000),
      );
    }
    if (index % 2 === 0) setTimeout(() => device.docked.leaveStudio(), 3000 + roll(7000));
    return device;
  });
  await jest.advanceTimersByTimeAsync(60_000);

  const staying = devices.filter(({ docked }) => docked.state.shown.dockState !== 'closed');
  const uids = staying.map(({ uid }) => uid);
  expect(backend.studios.get('s1')?.listeners).toEqual(new Set(uids));
  for (const { docked, engine } of staying) {
    expect(docked.state.shown.studio?.listenerCount).toBe(uids.length);
    const present = engine.live('s1').occupants.shown.filter(({ isEnded }) => !isEnded);
    expect(present).toHaveLength(uids.length);
    expect(new Set(present.map(({ uid }) => uid))).toEqual(new Set(uids));

    for (let page = 0; page < 7; page++) {
      void engine.chat.onFetchMore();
      await jest.advanceTimersByTimeAsync(1000);
    }
    const heard = engine.chat.messages.shown.flatMap(({ publisher, message }) =>
      publisher ? [message.body] : [],
    );
    expect(heard).toEqual(backend.said('studio.s1').reverse());
  }
});
