import { notifyManager } from '@tanstack/react-query';
import { dice } from './dice';
import { FakeStudios } from './FakeStudios';
import { FastClock } from './FastClock';

jest.mock('@/format/words', () => ({ censorText: (text: string) => text }));

const SCHEDULES = 2000;

type Device = ReturnType<FakeStudios['device']>;

/** A player and two listeners on a bad network, which recovers at the end. Returns the faults found. */
async function play(seed: number): Promise<string[]> {
  const roll = dice(seed);
  const clock = new FastClock();
  const at = (from: number, to: number, run: () => void) => void clock.after(from + roll(to - from), run);
  const backend = new FakeStudios(clock);
  const isBad = roll(4) === 0;
  Object.assign(backend, {
    replyDelay: () => roll(roll(10) === 0 ? 12_000 : 2500),
    deliveryDelay: () => roll(800),
    publishDelay: () => roll(500),
    copies: () => (roll(8) === 0 ? 2 : 1),
    loses: () => roll(isBad ? 2 : 7) === 0,
    isOrdered: false,
  });
  const studio = backend.open('s1', 'ada');
  const player = backend.device('ada');
  const listeners = ['bo', 'cy'].map((uid) => backend.device(uid));
  const faults = new Set<string>();
  const check = () => {
    if (player.isHeard() && (studio.timeBreaked || studio.isEnded))
      faults.add('heard in a break or after the end');
  };

  player.played.play('s1');
  const turn = () => {
    const known = player.engine.live('s1').studio;
    if (!known || known.isEnded) return;
    const { breakStudio, resumeStudio } = player.engine;
    void (known.timeBreaked ? resumeStudio(known) : breakStudio(known)).catch(() => undefined);
  };
  for (const start of [1000, 5000, 9000]) at(start, 12_000, turn);
  if (roll(4) === 0)
    at(4000, 12_000, () => void player.engine.endStudio('s1', 'user-ended').catch(() => undefined));

  for (const { uid, docked, engine, setActive } of listeners) {
    at(0, 4000, () => docked.setListeningToStudio('s1'));
    if (roll(3) === 0) at(4000, 8000, () => docked.leaveStudio());
    if (roll(3) === 0) at(8000, 12_000, () => docked.setListeningToStudio('s1'));
    if (roll(4) === 0) {
      at(2000, 6000, () => setActive(false));
      at(6000, 12_000, () => setActive(true));
    }
    for (const word of [1, 2]) {
      at(
        0,
        12_000,
        () => void engine.publisher.onMessageStudio(`${uid} ${word}`, 's1').catch(() => undefined),
      );
    }
  }
  await clock.pass(18_000, check);
  Object.assign(backend, { loses: () => false, copies: () => 1, replyDelay: () => 100 });
  await clock.pass(25_000, check);

  const staying = listeners.filter(({ docked }) => docked.state.current.dockState !== 'closed');
  if (studio.isEnded) return [...faults, ...staying.map(({ uid }) => `${uid} stays after the end`)];
  // If a leave got lost, the backend counts that listener for a while longer.
  const listening = ['bo', 'cy'].filter((uid) => studio.listeners.has(uid)).join();
  const isPlaying = player.played.state.current.agoraToken !== undefined;
  for (const device of isPlaying ? [player, ...staying] : staying) {
    const audience = seeAudience(device);
    if (audience !== listening) faults.add(`${device.uid} sees ${audience} for ${listening}`);
    const chat = await readChat(device, clock);
    const said = backend.said('studio.s1').reverse().join();
    if (chat !== said) faults.add(`${device.uid} reads ${chat} for ${said}`);
  }
  return [...faults];
}

const seeAudience = ({ engine }: Device): string =>
  engine
    .live('s1')
    .occupants.current.filter(({ isEnded }) => !isEnded)
    .map(({ uid }) => uid)
    .sort()
    .join();

async function readChat({ engine }: Device, clock: FastClock): Promise<string> {
  void engine.chat.onFetchMore();
  await clock.pass(800);
  return engine.chat.messages.current
    .flatMap(({ publisher, message: { body } }) => (publisher && body ? [body] : []))
    .join();
}

beforeAll(() => {
  jest.useFakeTimers(); // for the query cache, whose timers are irrelevant here
  notifyManager.setScheduler((run) => run());
  jest.spyOn(console, 'warn').mockImplementation(); // about lost pages of the chat
});

test('with delayed, lost, reordered or repeated messages, breaks are silent, the chat complete and the audience correct', async () => {
  const found: Record<number, string[]> = {};
  for (let seed = 1; seed <= SCHEDULES; seed++) {
    const faults = await play(seed);
    if (faults.length > 0) found[seed] = faults;
    jest.clearAllTimers();
  }
  expect(found).toEqual({});
}, 120_000);
