import { launchBrowser } from '../../journeys/harness/launchBrowser';
import { startServices } from '../../services/startServices';
import { median, report } from './report.mjs';

const RUNS = 5;

/** Seconds from opening the address to the first control that a finger or a screen reader finds. */
async function measure(url: string, slowdown: number): Promise<number> {
  const browser = await launchBrowser();
  const times: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
    const devtools = await page.context().newCDPSession(page);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    const start = performance.now();
    await page.goto(url, { waitUntil: 'commit' });
    await page.waitForFunction(() => document.querySelector('[role=button], button'));
    times.push((performance.now() - start) / 1000);
    await page.close();
  }
  await browser.close();
  return median(times);
}

const services = await startServices({ port: 0, webRoot: 'dist/web' });
report('First control', await measure(services.url, 1), 's', 0.62);
report('First control, CPU four times slower', await measure(services.url, 4), 's', 1.8);
await services.close();
