import type { Page } from 'playwright-core';
import { launchBrowser } from '../../journeys/harness/launchBrowser';
import { Phone } from '../../journeys/harness/Phone';
import { startServices } from '../../services/startServices';
import { median, report } from './report.mjs';

const services = await startServices({ port: 0, webRoot: 'dist/web' });
const browser = await launchBrowser();

/** Milliseconds from a tap to the frame in which a text is in sight. */
async function measure(page: Page, act: () => Promise<unknown>, text: string): Promise<number> {
  const shown = page.evaluate(
    (wanted) =>
      new Promise<number>((resolve) => {
        const path = `//*[text()="${wanted}"]`;
        const isShown = () => {
          const found = document.evaluate(path, document, null, XPathResult.ORDERED_NODE_SNAPSHOT_TYPE);
          for (let index = 0; index < found.snapshotLength; index++) {
            const element = found.snapshotItem(index) as Element;
            const { width, top } = element.getBoundingClientRect();
            if (width > 0 && top < innerHeight && element.checkVisibility()) return true;
          }
          return false;
        };
        const begin = ({ timeStamp }: Event) => {
          removeEventListener('pointerup', begin, true);
          const look = () =>
            isShown() ? resolve(performance.now() - timeStamp) : requestAnimationFrame(look);
          requestAnimationFrame(look);
        };
        addEventListener('pointerup', begin, true);
      }),
    text,
  );
  await act();
  return shown;
}

const account = services.accounts.find(({ role }) => role === 'A');
const member = await Phone.open(browser, services.url, account);
// the transpiler marks functions with a helper that the page doesn't know
await member.page.evaluate('globalThis.__name = (value) => value');
await member.tap('Discover');
await member.sees('Popular pieces');
await member.tap(/^Live tab/);
await member.sees('Live now');
const devtools = await member.page.context().newCDPSession(member.page);
await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
const tabs: number[] = [];
for (let round = 0; round < 4; round++) {
  tabs.push(await measure(member.page, () => member.tap('Discover'), 'Popular pieces'));
  tabs.push(await measure(member.page, () => member.tap(/^Live tab/), 'Live now'));
}
report('CPU four times slower: from a tab to its page', median(tabs), 'ms', 250);

await browser.close();
await services.close();
