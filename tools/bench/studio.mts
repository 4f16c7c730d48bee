import { mock } from 'node:test';
import { FakeStudios } from '../../tests/features/studio/engine/FakeStudios';
import { report } from './report.mjs';

const LISTENERS = 200;
const SECONDS = 60;
const STEP_MS = 100;
const STUDIO = 's1';

const collect = () => (globalThis as { gc?: () => void }).gc?.();

/** Simulates a listener's device in a studio where two hundred others join, chat and like for a minute. */
mock.timers.enable({ apis: ['setTimeout', 'setInterval', 'Date'], now: Date.now() });
const pass = async (ms: number) => {
  for (let passed = 0; passed < ms; passed += STEP_MS) {
    mock.timers.tick(STEP_MS);
    for (let turn = 0; turn < 8; turn++) await Promise.resolve();
  }
};

const backend = new FakeStudios();
backend.open(STUDIO, 'player');
const { docked, engine } = backend.device('me');
docked.setListeningToStudio(STUDIO);
await pass(3000);

let redraws = 0;
for (const value of [engine.chat.messages, engine.chat.reactions, engine.live(STUDIO).occupants]) {
  value.subscribe(() => redraws++);
}
collect();
const heap = process.memoryUsage().heapUsed;
const start = performance.now();

let events = 0;
const send = (uid: string, channel: string, type: string, fields: object = {}) => {
  events++;
  return backend.publish(uid, {
    channel,
    customMessageType: type,
    message: { type, uid, name: uid, ...fields },
  });
};
for (let second = 0; second < SECONDS; second++) {
  for (let listener = second; listener < LISTENERS; listener += SECONDS) {
    send(`u${listener}`, `studio.listeners.${STUDIO}`, 'JOIN_CHANNEL');
  }
  for (let speaker = 0; speaker < 20; speaker++) {
    const uid = `u${(second * 7 + speaker * 11) % LISTENERS}`;
    const messageTimetoken = send(uid, `studio.${STUDIO}`, 'MESSAGE_STUDIO', { body: `Bravo ${second}` });
    const data = {
      type: 'reaction',
      value: 'like',
      uuid: uid,
      messageTimetoken,
      actionTimetoken: messageTimetoken,
    };
    engine.chat.handleChatAction({ event: 'added', data });
    events++;
  }
  await pass(1000);
}
const seconds = (performance.now() - start) / 1000;
collect();
report(`A studio with ${LISTENERS} listeners: events handled a second`, events / seconds, 'events');
report('  memory grown in a minute', (process.memoryUsage().heapUsed - heap) / 1_000_000, 'MB');
report('  redraws of chat and audience a second', redraws / SECONDS, 'redraws');
process.exit(0);
