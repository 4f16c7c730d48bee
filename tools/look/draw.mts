import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import type { Browser } from 'playwright-core';
import { controlOf } from '../../journeys/harness/control';
import { launchBrowser } from '../../journeys/harness/launchBrowser';
import { Phone } from '../../journeys/harness/Phone';
import { startServices } from '../../services/startServices';
import { encodeWire } from '../../src/platform/local/wire';
import { PLACES, type Place } from './PLACES';
import { visit } from './visit';

const FOLDER = 'dist/look';
const SIZES = [
  { label: '360', width: 360, height: 640, fontScale: 1 },
  { label: '412', width: 412, height: 915, fontScale: 1 },
  { label: '360 large text', width: 360, height: 640, fontScale: 2 },
] as const;
const AT_ONCE = 4;
const PICTURES_A_SHEET = 10;

type Size = (typeof SIZES)[number];

interface Picture {
  caption: string;
  file: string;
}

const toFileName = (text: string) => text.replaceAll(/[^a-z0-9]+/gi, '-');

/** Every place gets services of its own, so that no visit changes the next. */
async function draw(browser: Browser, place: Place, size: Size): Promise<Picture> {
  const services = await startServices({ port: 0, webRoot: 'dist/web' });
  const control = controlOf(services.url);
  const { who = null, documents = {}, path, fault } = place;
  const account = services.accounts.find(({ role, name }) => who === role || who === name);
  const file = `${FOLDER}/${toFileName(`${place.name} ${size.label}`)}.png`;
  let caption = `${place.name} · ${size.label}`;
  const writes = Object.entries(documents).map(([document, data]) => ({
    kind: 'set' as const,
    path: document,
    data: encodeWire(data),
    merge: true,
  }));
  await control('write', { writes });
  if (fault) await control('fault', fault);
  const phone = await Phone.open(browser, services.url, account, { ...size, path });
  try {
    await visit(phone.page, place, size.fontScale);
  } catch (error) {
    caption = `NOT REACHED: ${caption}`;
    console.error(`${caption}\n  ${String(error).split('\n')[0]}`);
    process.exitCode = 1;
  }
  await phone.page.screenshot({ path: file });
  for (const problem of phone.problems) console.error(`${caption}\n  ${problem}`);
  await phone.close();
  await services.close();
  return { caption, file };
}

async function drawSheet(browser: Browser, pictures: readonly Picture[], file: string) {
  const cells = pictures.map(({ caption, file: picture }) => {
    const data = readFileSync(picture).toString('base64');
    return `<figure><img src="data:image/png;base64,${data}"><figcaption>${caption}</figcaption></figure>`;
  });
  const page = await browser.newPage({ viewport: { width: 1600, height: 800 } });
  await page.setContent(
    `<style>
      body { display: grid; grid-template-columns: repeat(5, 1fr); gap: 12px; margin: 12px; align-items: start; font: 14px sans-serif }
      figure { margin: 0 } img { width: 100%; border: 1px solid #999 }
    </style>${cells.join('')}`,
  );
  await page.screenshot({ path: file, fullPage: true });
  await page.close();
  console.log(file);
}

const asked = process.argv.slice(2);
const places = PLACES.filter(({ name }) => asked.length === 0 || asked.some((part) => name.includes(part)));
rmSync(FOLDER, { recursive: true, force: true });
mkdirSync(FOLDER, { recursive: true });

const browser = await launchBrowser();
for (const size of SIZES) {
  const pictures: Picture[] = [];
  const waiting = [...places.entries()];
  const work = async () => {
    for (let next = waiting.shift(); next; next = waiting.shift()) {
      const [index, place] = next;
      pictures[index] = await draw(browser, place, size);
    }
  };
  await Promise.all(Array.from({ length: AT_ONCE }, work));
  for (let start = 0; start < pictures.length; start += PICTURES_A_SHEET) {
    const number = start / PICTURES_A_SHEET + 1;
    const shown = pictures.slice(start, start + PICTURES_A_SHEET);
    await drawSheet(browser, shown, `${FOLDER}/sheet ${size.label} ${number}.png`);
  }
}
await browser.close();
