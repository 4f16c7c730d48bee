/**
 * Renders the drawings of `CLIPS` as videos into services/pictures/clips. Needed only when one changes:
 *
 *   npm install --no-save mediabunny@1.61.0
 *   npx tsx tools/clips.mjs [name …]
 */
import { writeFileSync } from 'node:fs';
import { launchBrowser } from '../journeys/harness/launchBrowser';
import { CLIPS } from '../services/pictures/clips';
import { drawSvg } from '../services/scenes/svg/drawSvg';

const SIDE = 720;
const FRAMES_PER_SECOND = 20;
/** With a lower bitrate, the plain background no longer matches the page around it. */
const BITS_PER_SECOND = 800_000;

const PAGE = 'http://localhost/'; // the browser's encoder works on local or secure pages only
const ENCODER = 'mediabunny.min.mjs';

/** Runs in the browser. */
async function encode({ frames, side, rate, bitrate, encoder }) {
  const media = await import(`/${encoder}`);
  const canvas = Object.assign(document.createElement('canvas'), { width: side, height: side });
  const source = new media.CanvasSource(canvas, { codec: 'vp9', bitrate, keyFrameInterval: 10 });
  const target = new media.BufferTarget();
  const output = new media.Output({ format: new media.Mp4OutputFormat({ fastStart: 'in-memory' }), target });
  output.addVideoTrack(source, { frameRate: rate });
  await output.start();
  for (const [index, frame] of frames.entries()) {
    const image = new Image();
    image.src = URL.createObjectURL(new Blob([frame], { type: 'image/svg+xml' }));
    await image.decode();
    canvas.getContext('2d').drawImage(image, 0, 0, side, side);
    URL.revokeObjectURL(image.src);
    await source.add(index / rate, 1 / rate);
  }
  await output.finalize();
  return Array.from(new Uint8Array(target.buffer));
}

const names = process.argv.slice(2);
const browser = await launchBrowser();
const page = await browser.newPage();
await page.route(`${PAGE}**`, (route) =>
  route.request().url() === PAGE
    ? route.fulfill({ contentType: 'text/html', body: '' })
    : route.fulfill({
        path: `node_modules/mediabunny/dist/bundles/${ENCODER}`,
        contentType: 'text/javascript',
      }),
);
await page.goto(PAGE);

for (const [name, clip] of Object.entries(CLIPS)) {
  if (names.length > 0 && !names.includes(name)) continue;
  const count = clip.seconds * FRAMES_PER_SECOND;
  const frames = Array.from({ length: count }, (_, index) =>
    drawSvg([0, 0, 300, 300], clip.draw(index / count)),
  );
  const settings = { side: SIDE, rate: FRAMES_PER_SECOND, bitrate: BITS_PER_SECOND, encoder: ENCODER };
  const bytes = await page.evaluate(encode, { frames, ...settings });
  writeFileSync(new URL(`../services/pictures/clips/${name}.mp4`, import.meta.url), Buffer.from(bytes));
  console.log(`${name}: ${Math.round(bytes.length / 1024)} KB`);
}
await browser.close();
