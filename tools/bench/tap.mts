import { launchBrowser } from '../../journeys/harness/launchBrowser';
import { Phone } from '../../journeys/harness/Phone';
import { startServices } from '../../services/startServices';
import { fillChat } from './fillChat.mjs';
import { median, report } from './report.mjs';

const services = await startServices({ port: 0, webRoot: 'dist/web' });
const browser = await launchBrowser();

/** How long a finger presses a button. Work done meanwhile keeps nobody waiting. */
const PRESS_MS = 80;

/** Milliseconds from the end of a press to the frame that shows a text. */
async function measure({ page }: Phone, button: string | RegExp, text: string): Promise<number> {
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
          const look = () => {
            const wait = performance.now() - timeStamp; // excludes the search below
            if (isShown()) resolve(wait);
            else requestAnimationFrame(look);
          };
          requestAnimationFrame(look);
        };
        addEventListener('pointerup', begin, true);
      }),
    text,
  );
  await page.getByRole('button', { name: button, exact: true }).click({ delay: PRESS_MS });
  return shown;
}

const openApp = () =>
  Phone.open(
    browser,
    services.url,
    services.accounts.find(({ role }) => role === 'A'),
  );

const slowDown = async ({ page }: Phone) => {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
};

const reader = await openApp();
await reader.openLink('/explore');
await reader.sees('Popular pieces');
await reader.tap(/^Live tab/);
await reader.sees('Live now');
await slowDown(reader);
const tabs: number[] = [];
for (let round = 0; round < 4; round++) {
  tabs.push(await measure(reader, 'Discover', 'Popular pieces'));
  tabs.push(await measure(reader, /^Live tab/, 'Live now'));
}
report('CPU four times slower: from a tab to its page', median(tabs), 'ms', 250);
await reader.close();

await fillChat(services.url);
const member = await openApp();
await member.openLink('/groups');
await member.sees(/^Bow & Beyond/, 'button');
await slowDown(member);
const chats: number[] = [];
for (let round = 0; round < 5; round++) {
  chats.push(await measure(member, /^Bow & Beyond/, 'Start in second position and thank me later.'));
  await member.page.goBack();
  await member.page.waitForTimeout(500); // no person is faster
}
report('  from a group in the list to its 500 messages', median(chats), 'ms', 600);
await member.close();

const listener = await openApp();
await listener.openLink('/live');
await listener.page
  .getByRole('button', { name: /^Lucía Herrera's guitar studio/ })
  .first()
  .click();
await listener.tap('Join studio now');
await listener.seesNo('Join studio now');
await slowDown(listener);
const messages: number[] = [];
for (const text of ['One', 'Two', 'Three', 'Four', 'Five']) {
  await listener.write('Chat input field', text);
  messages.push(await measure(listener, 'Send message', text));
}
report('  from sending to seeing the message in a studio', median(messages), 'ms', 45);

await browser.close();
await services.close();
