import { eventually } from './harness/eventually';
import { joinStudio } from './harness/joinStudio';
import { openGift } from './harness/openGift';
import type { Phone } from './harness/Phone';
import { startApp } from './harness/startApp';

const app = startApp();

// They run in the page as plain text, because the test's compiler would add calls to helpers that a page doesn't have.
const KEEP_CALLS = `
  const Connection = RTCPeerConnection;
  globalThis.calls = [];
  globalThis.RTCPeerConnection = function () {
    const call = new Connection();
    calls.push(call);
    return call;
  };
`;
const READ_ENERGY = `
  Promise.all(calls.filter((call) => call.connectionState !== 'closed').map((call) => call.getStats())).then((stats) =>
    stats
      .flatMap((reports) => [...reports.values()])
      .reduce((energy, { type, totalAudioEnergy = 0 }) => energy + (type === 'inbound-rtp' ? totalAudioEnergy : 0), 0),
  )
`;

/** A phone that keeps the connections over which sound arrives. */
async function openEar(person: string): Promise<Phone> {
  const phone = await app.openPhone(person);
  await phone.page.addInitScript(KEEP_CALLS);
  await phone.restartApp();
  return phone;
}

/** Waits until the microphone is closed. */
const FALL_SILENT = `
  new Promise((resolve) => {
    const { stop } = MediaStreamTrack.prototype;
    MediaStreamTrack.prototype.stop = function () {
      MediaStreamTrack.prototype.stop = stop;
      stop.call(this);
      resolve();
    };
  })
`;

/** The headset runs empty. */
const END_MICROPHONE = `
  (() => {
    const microphone = microphones.at(-1);
    microphone.stop();
    microphone.dispatchEvent(new Event('ended'));
  })()
`;
const KEEP_MICROPHONES = `
  globalThis.microphones = [];
  globalThis.isPluggedIn = true;
  const devices = navigator.mediaDevices;
  const open = devices.getUserMedia.bind(devices);
  devices.getUserMedia = async (constraints) => {
    if (!isPluggedIn) throw new DOMException('There is no microphone.', 'NotFoundError');
    const stream = await open(constraints);
    microphones.push(...stream.getTracks());
    return stream;
  };
`;

/** What browsers do before the first press. The journeys' own plays everything. */
const REFUSE_SOUND = `
  const { play } = HTMLMediaElement.prototype;
  let isPressed = false;
  addEventListener('click', () => (isPressed = true), { capture: true });
  HTMLMediaElement.prototype.play = function () {
    if (!isPressed) return Promise.reject(new DOMException('Nobody has pressed the page.', 'NotAllowedError'));
    if (this.srcObject) globalThis.speaker = this;
    return play.call(this);
  };
`;

/** What a browser withholds from pages that come over plain HTTP from another computer. */
const MAKE_INSECURE = `
  Object.defineProperty(globalThis, 'isSecureContext', { value: false });
  Object.defineProperty(navigator, 'mediaDevices', { value: undefined });
`;

/** The energy of all sound that has arrived so far; a closed connection would never answer. */
const readEnergy = (phone: Phone) => phone.page.evaluate<number>(READ_ENERGY);

async function hears(phone: Phone): Promise<boolean> {
  const before = await readEnergy(phone);
  await phone.page.waitForTimeout(1500);
  return (await readEnergy(phone)) - before > 1e-4;
}

/** What is under way still sounds for a moment, and a connection takes one to open. */
const comesToHear = (phone: Phone, isSound: boolean) =>
  eventually(async () => expect(await hears(phone)).toBe(isSound));

test('a listener hears the player’s microphone, and nothing from the tap on a break to its end', async () => {
  const player = await app.openPhone('S');
  await openGift(player);
  await player.tap('Create studio');
  await player.tap('Open public studio');
  await player.sees('Now practicing');
  await player.seesNo('Opening your studio');

  const listener = await openEar('A');
  await listener.tap(/^Live tab/);
  await joinStudio(listener, 'Selma Brandt');
  await listener.sees('Now practicing');
  await comesToHear(listener, true);
  expect(await listener.page.evaluate('calls.at(-1).localDescription.sdp')).toContain('stereo=1');

  await player.tap(/^Studio timer/);
  await app.control('fault', { target: 'http-postStudioAction', delayMs: 5000 });
  const silence = player.page.evaluate(FALL_SILENT).then(() => 'silence');
  const answer = player.page
    .waitForResponse((response) => response.request().postDataJSON()?.action === 'break')
    .then(() => 'answer');
  await player.tap('Take a break');
  expect(await Promise.race([silence, answer])).toBe('silence');
  await comesToHear(listener, false);
  await app.control('clearFaults', {});
  await player.sees('Your microphone is muted');
  expect(await hears(listener)).toBe(false);
  await player.tap('End break');
  await player.sees('Now practicing');
  await comesToHear(listener, true);

  const { voice } = await app.control('received', {});
  const microphone = voice.filter(({ uid, event }) => uid === 'selma' && event.endsWith('muted'));
  expect(microphone.map(({ event }) => event)).toEqual(['unmuted', 'muted', 'unmuted']);
});

test('a studio that a link opens asks for the press without which it would be silent, but only once', async () => {
  const player = await app.openPhone('S');
  await player.tap('Return to studio');
  await player.sees('Now practicing');
  const { voice } = await app.control('received', {});
  const listener = await app.openPhone('A', { path: '/about' });
  await listener.page.addInitScript(REFUSE_SOUND);
  await listener.openLink(`/studios/${voice[0]?.channel.replace('studio.', '')}`);
  await listener.sees('Turn on the sound');
  await listener.tap('OK');
  await listener.page.waitForFunction('globalThis.speaker && !speaker.paused');

  await listener.tap('Minimize studio');
  await listener.tap('Leave studio');
  await listener.page.waitForFunction('speaker.paused');
  await listener.tap(/^Live tab/);
  await joinStudio(listener, 'Selma Brandt');
  await listener.page.waitForFunction('!speaker.paused');
  await listener.seesNo('Turn on the sound');
});

test('another microphone takes over from one that fails, but not during a break', async () => {
  const player = await app.openPhone('S');
  await player.page.addInitScript(KEEP_MICROPHONES);
  await player.openLink('');
  await player.tap('Return to studio');
  await player.sees('Now practicing');
  const listener = await openEar('A');
  await listener.tap(/^Live tab/);
  await joinStudio(listener, 'Selma Brandt');
  await comesToHear(listener, true);
  const openings = await player.page.evaluate<number>('microphones.length');
  await player.page.evaluate(END_MICROPHONE);
  await player.page.waitForFunction(`microphones.length === ${openings + 1}`);
  await comesToHear(listener, true);

  await player.page.evaluate('isPluggedIn = false');
  await player.page.evaluate(END_MICROPHONE);
  await comesToHear(listener, false);
  await player.page.evaluate('isPluggedIn = true');
  await player.page.evaluate(`navigator.mediaDevices.dispatchEvent(new Event('devicechange'))`);
  await comesToHear(listener, true);

  await player.tap(/^Studio timer/);
  await player.tap('Take a break');
  await player.sees('Your microphone is muted');
  await player.page.evaluate(END_MICROPHONE);
  await comesToHear(listener, false);
  expect(await player.page.evaluate('microphones.length')).toBe(openings + 2);
  await player.tap('End break');
  await comesToHear(listener, true);
});

test('a listener goes on on a second phone, also after the services restart, and the first one is silent', async () => {
  const player = await app.openPhone('S');
  await player.tap('Return to studio');
  await player.sees('Now practicing');
  const [first, second] = [await openEar('A'), await openEar('A')];
  for (const phone of [first, second]) {
    await phone.tap(/^Live tab/);
    await joinStudio(phone, 'Selma Brandt');
    await phone.sees('Now practicing');
    await comesToHear(phone, true);
  }
  await first.seesNo('Now practicing');
  await app.restartServices();
  await comesToHear(second, true);
  expect(await hears(first)).toBe(false);
});

test('a player goes on on a second phone, and the first one leaves the studio without ending it', async () => {
  const first = await app.openPhone('P');
  await first.tap('Return to studio');
  await eventually(async () => {
    const { voice } = await app.control('received', {});
    expect(voice.findLast(({ uid }) => uid === 'paolo')?.event).toBe('unmuted');
  });
  const second = await app.openPhone('P');
  await second.sees("You're playing on another device");
  await second.tap('Play here instead');
  await first.sees('Playing elsewhere.');
  await first.sees('Community');
  await second.sees('Close studio', 'button');
});

test('a player on an insecure page learns why nobody can hear the studio, and ends it', async () => {
  const player = await app.openPhone('S');
  await player.page.addInitScript(MAKE_INSECURE);
  await player.restartApp();
  await player.tap('Return to studio');
  await player.sees('You can listen here, but not play');
  await player.seesNo('Open settings', 'button');
  await player.tap('End studio');
  await player.sees('Continue', 'button');
  await player.restartApp();
  await player.sees('Create studio', 'button');
});
