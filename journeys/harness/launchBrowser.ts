import { type Browser, chromium } from 'playwright-core';
import { findBrowser } from '../../tools/lib/findBrowser.cjs';

/** Chromium with a microphone that beeps, and without errands of its own. */
export const launchBrowser = (): Promise<Browser> =>
  chromium.launch({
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
    ],
  });
