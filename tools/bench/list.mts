import type { Browser, Page } from 'playwright-core';
import { launchBrowser } from '../../journeys/harness/launchBrowser';
import { Phone } from '../../journeys/harness/Phone';
import { startServices } from '../../services/startServices';
import { FIRST_MESSAGE, fillChat } from './fillChat.mjs';
import { median, report } from './report.mjs';

const SECONDS = 5;
const POINTS_A_FRAME = 60;

interface Flight {
  frames: number[];
  /** Frames without a row in the middle of the screen. */
  blanks: number;
  mostRows: number;
}

/** Scrolls a list as fast as a thumb flings it, up or down. */
async function fly(page: Page, rowSelector: string, direction: 1 | -1 = 1): Promise<Flight> {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  return page.evaluate(
    ({ selector, seconds, step }) =>
      new Promise<Flight>((resolve) => {
        const rows = () => [...document.querySelectorAll(selector)];
        let list = rows()[0]?.parentElement ?? null;
        while (list && list.scrollHeight <= list.clientHeight + 1000) list = list.parentElement;
        const flight: Flight = { frames: [], blanks: 0, mostRows: 0 };
        let before = performance.now();
        const end = before + seconds * 1000;
        const move = (now: number) => {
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
          if (now < end) requestAnimationFrame(move);
          else resolve(flight);
        };
        requestAnimationFrame(move);
      }),
    { selector: rowSelector, seconds: SECONDS, step: direction * POINTS_A_FRAME },
  );
}

function tell(what: string, { frames, blanks, mostRows }: Flight) {
  report(`${what} flying by, CPU four times slower: frame`, median(frames.slice(1)), 'ms', 28);
  report('  frames without a row', blanks, 'frames', 0);
  report('  rows mounted at most', mostRows, 'rows', 40);
}

async function measureKit(browser: Browser) {
  const services = await startServices({ port: 0, webRoot: 'dist/kit' });
  const { page } = await Phone.open(browser, services.url, undefined, { path: '/kit' });
  await page.getByText('Many', { exact: true }).click();
  await page.getByText('Row 3', { exact: true }).waitFor();
  tell('1,000 rows', await fly(page, '[data-testid="many-row"]'));
  await services.close();
}

/** Loads the whole chat first, then scrolls from its oldest message to the newest. */
async function measureChat(browser: Browser) {
  const services = await startServices({ port: 0, webRoot: 'dist/web' });
  await fillChat(services.url);
  const account = services.accounts.find(({ role }) => role === 'A');
  const phone = await Phone.open(browser, services.url, account);
  await phone.openLink('/group-chats/bow-and-beyond');
  await phone.sees('Start in second position and thank me later.');
  await phone.page.mouse.move(200, 400);
  const first = phone.page.getByText(FIRST_MESSAGE);
  while (!(await first.isVisible())) await phone.page.mouse.wheel(0, -5000);
  tell('500 messages', await fly(phone.page, 'div:has(> [aria-label*=": "])', -1));
  await phone.close();
  await services.close();
}

const browser = await launchBrowser();
await measureKit(browser);
await measureChat(browser);
await browser.close();
