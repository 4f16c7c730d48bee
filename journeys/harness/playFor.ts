import type { Phone } from './Phone';
import type { RunningApp } from './startApp';

const STEP_MS = 20_000;

/** Lets the time of the phone's open studio pass. In one leap the microphone would count as silent, the app as gone. */
export async function playFor(milliseconds: number, phone: Phone, app: RunningApp): Promise<void> {
  await phone.page.waitForTimeout(1500); // until the microphone is heard
  for (let passed = 0; passed < milliseconds; passed += STEP_MS) {
    await app.moveTime(STEP_MS);
    await phone.settles();
  }
}
