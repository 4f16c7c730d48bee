import { launchBrowser } from '../../journeys/harness/launchBrowser';
import { startServices } from '../../services/startServices';
import { median, report } from './report.mjs';

const SECONDS = 5;
const POINTS_A_FRAME = 60;

interface Flight {
  frames: number[];
  /** Frames in which the middle of the screen held no row. */
  blanks: number;
  mostRows: number;
}

const services = await startServices({ port: 0, webRoot: 'dist/kit' });
const browser = await launchBrowser();
const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
// the transpiler marks functions with a helper that the page doesn't know
await page.addInitScript('globalThis.__name = (value) => value');
await page.goto(`${services.url}/kit`);
await page.getByText('Many', { exact: true }).click();
await page.getByText('Row 3', { exact: true }).waitFor();
const devtools = await page.context().newCDPSession(page);
await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });

const { frames, blanks, mostRows } = await page.evaluate<Flight, { seconds: number; step: number }>(
  ({ seconds, step }) =>
    new Promise((resolve) => {
      const rows = () => [...document.querySelectorAll('[data-testid="many-row"]')];
      let list = rows()[0]?.parentElement ?? null;
      while (list && list.scrollHeight <= list.clientHeight + 1000) list = list.parentElement;
      const flight: Flight = { frames: [], blanks: 0, mostRows: 0 };
      let before = performance.now();
      const end = before + seconds * 1000;
      const fly = (now: number) => {
        flight.frames.push(now - before);
        before = now;
        const shown = rows();
        flight.mostRows = Math.max(flight.mostRows, shown.length);
        const middle = innerHeight / 2;
        const isCovered = shown.some((row) => {
          const { top, bottom } = row.getBoundingClientRect();
          return top <= middle && bottom >= middle;
        });
        if (!isCovered) flight.blanks++;
        list?.scrollBy(0, step);
        if (now < end) requestAnimationFrame(fly);
        else resolve(flight);
      };
      requestAnimationFrame(fly);
    }),
  { seconds: SECONDS, step: POINTS_A_FRAME },
);
report('1,000 rows flying by, CPU four times slower: frame', median(frames.slice(1)), 'ms', 28);
report('  frames without a row', blanks, 'frames', 0);
report('  rows mounted at most', mostRows, 'rows', 40);
await browser.close();
await services.close();
