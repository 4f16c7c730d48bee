/**
 * Draws the app's icons and its splash screen into `assets`. Needed only when the drawing is changed:
 *
 *   node tools/appIcon.mjs
 */
import { chromium } from 'playwright-core';
import { findBrowser } from './lib/findBrowser.cjs';

/** Two strings of one instrument that meet, and the light of a live studio between them. */
const strings = (color) => `
  <g fill="none" stroke="${color}" stroke-linecap="round">
    <path d="M352 352 L512 692" stroke-width="62" />
    <path d="M672 352 L512 692" stroke-width="62" />
  </g>`;
const light = (color) => `<circle cx="512" cy="420" r="50" fill="${color}" />`;

const ground = `
  <defs>
    <radialGradient id="ground" cx="50%" cy="38%" r="75%">
      <stop offset="0" stop-color="#5b4b8a" />
      <stop offset="0.55" stop-color="#2a2350" />
      <stop offset="1" stop-color="#101012" />
    </radialGradient>
    <radialGradient id="glow" cx="50%" cy="41%" r="30%">
      <stop offset="0" stop-color="#ffd9a0" stop-opacity="0.55" />
      <stop offset="1" stop-color="#ffd9a0" stop-opacity="0" />
    </radialGradient>
  </defs>
  <rect width="1024" height="1024" fill="url(#ground)" />
  <rect width="1024" height="1024" fill="url(#glow)" />`;
const mark = strings('#ffffff') + light('#ffc46b');
const scaled = (drawing, scale) =>
  `<g transform="translate(512 512) scale(${scale}) translate(-512 -522)">${drawing}</g>`;

const PICTURES = {
  icon: ground + scaled(mark, 1.35),
  // Phones crop the outer third, each to its own shape.
  'icon-foreground': mark,
  'icon-background': ground,
  'icon-monochrome': strings('#ffffff') + light('#ffffff'),
  splash: scaled(mark, 1.6),
};

const browser = await chromium.launch({ executablePath: findBrowser() });
const page = await browser.newPage({ viewport: { width: 1024, height: 1024 } });
for (const [name, drawing] of Object.entries(PICTURES)) {
  await page.setContent(
    `<style>body{margin:0}</style><svg xmlns="http://www.w3.org/2000/svg" width="1024" height="1024">${drawing}</svg>`,
  );
  await page.screenshot({ path: `assets/${name}.png`, omitBackground: true });
}
await browser.close();
