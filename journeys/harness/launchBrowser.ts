import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, chromium, type LaunchOptions } from 'playwright-core';
import { toWav } from '../../services/sounds/toWav';
import { findBrowser } from '../../tools/lib/findBrowser.cjs';

const SAMPLE_RATE = 16_000;
const CHORD = [440, 552, 660, 552];

/** One second of changing notes without a pause. The browser would suppress a steady tone as noise. */
const makeSound = () =>
  toWav(
    Float32Array.from({ length: SAMPLE_RATE }, (_, index) => {
      const frequency = CHORD[Math.floor((CHORD.length * index) / SAMPLE_RATE)] ?? 0;
      return 0.5 * Math.sin((2 * Math.PI * frequency * index) / SAMPLE_RATE);
    }),
    SAMPLE_RATE,
  );

/** Chromium with a fake microphone that is never silent, and without background requests of its own. */
export async function launchBrowser(options: LaunchOptions = {}): Promise<Browser> {
  const folder = mkdtempSync(join(tmpdir(), 'virel-sound-'));
  const sound = join(folder, 'chord.wav');
  writeFileSync(sound, makeSound());
  const browser = await chromium.launch({
    ...options,
    executablePath: findBrowser(),
    args: [
      '--autoplay-policy=no-user-gesture-required',
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-quic',
      '--disable-sync',
      '--no-first-run',
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      `--use-file-for-fake-audio-capture=${sound}`,
    ],
  });
  browser.on('disconnected', () => rmSync(folder, { recursive: true, force: true }));
  return browser;
}
