import type { Phone } from './Phone';
import type { RunningApp } from './startApp';

const STEP_MS = 20_000;

/** Runs in the page, and waits until the app measures a microphone that isn't silent. */
const hearMicrophone = () =>
  new Promise<void>((resolve) => {
    const { getFloatTimeDomainData: measure } = AnalyserNode.prototype;
    AnalyserNode.prototype.getFloatTimeDomainData = function (samples) {
      measure.call(this, samples);
      if (!samples.some(Boolean)) return;
      AnalyserNode.prototype.getFloatTimeDomainData = measure;
      resolve();
    };
  });

/**
 * Moves the clocks of the phone's open studio in steps. After a single leap, the player would count as silent, and
 * the app as closed.
 */
export async function playFor(milliseconds: number, phone: Phone, app: RunningApp): Promise<void> {
  await phone.page.evaluate(hearMicrophone);
  for (let passed = 0; passed < milliseconds; passed += STEP_MS) {
    await app.moveTime(STEP_MS);
    await phone.settles();
  }
}
