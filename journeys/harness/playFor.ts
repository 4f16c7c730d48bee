import type { Phone } from './Phone';
import type { RunningApp } from './startApp';

const STEP_MS = 20_000;

/**
 * Moves the clocks of the phone's open studio in steps. After a single leap, the player would count as silent, and
 * the app as closed.
 */
export async function playFor(milliseconds: number, phone: Phone, app: RunningApp): Promise<void> {
  await phone.page.waitForTimeout(1500); // until the studio receives the microphone's sound
  for (let passed = 0; passed < milliseconds; passed += STEP_MS) {
    await app.moveTime(STEP_MS);
    await phone.settles();
  }
}
