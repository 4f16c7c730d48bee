import type { Page, Request } from 'playwright-core';
import type { Place } from './PLACES';

/** A busy machine renders slowly. */
const PATIENCE_MS = 60_000;

/** The requests in flight, except for sounds, which load for as long as they play. */
function watchRequests(page: Page): ReadonlySet<Request> {
  const running = new Set<Request>();
  page.on('request', (request) => request.resourceType() !== 'media' && running.add(request));
  page.on('requestfinished', (request) => running.delete(request));
  page.on('requestfailed', (request) => running.delete(request));
  return running;
}

/** Whether something loads within the screen. Outside it, a list's next page loads only when scrolled to. */
const isLoading = (page: Page) =>
  page
    .getByRole('progressbar', { name: /^(Loading|Joining)/ })
    .filter({ visible: true })
    .evaluateAll((marks) =>
      marks.some((mark) => {
        const { top, bottom } = mark.getBoundingClientRect();
        return top < innerHeight && bottom > 0;
      }),
    );

/** Waits until nothing loads any more and the text stays the same, apart from digits: clocks may go on. */
async function settle(page: Page, requests: ReadonlySet<Request>) {
  const end = Date.now() + PATIENCE_MS;
  let last = '';
  for (let still = 0; still < 4 && Date.now() < end; ) {
    await page.waitForTimeout(250);
    const text = await page.evaluate(() => document.body.textContent.replaceAll(/\d+/g, ''));
    const isStill = text === last && text.trim() !== '' && requests.size === 0 && !(await isLoading(page));
    still = isStill ? still + 1 : 0;
    last = text;
  }
}

/** The buttons of the sheets that open by themselves after the start, above the tabs only. */
const GREETINGS = /^(See rewards|Continue|Sweet!|Close)$/;

async function passGreetings(page: Page, requests: ReadonlySet<Request>) {
  const dialog = page.getByRole('dialog').filter({ visible: true });
  for (await settle(page, requests); await dialog.count(); await settle(page, requests)) {
    await page.getByRole('button', { name: GREETINGS }).last().click();
  }
}

/** React's internal record of a rendered component. */
interface Drawn {
  memoizedProps?: {
    maxFontSizeMultiplier?: number;
    navigation?: { navigate?(name: string, params?: object): void };
  } | null;
  stateNode?: unknown;
  sibling?: Drawn | null;
  child?: Drawn | null;
}

const drawnOn = (page: Page) =>
  page.evaluateHandle(() => {
    const root = Object.entries(document.getElementById('root') ?? {});
    const [, container] = root.find(([key]) => key.startsWith('__reactContainer')) ?? [];
    const all: Drawn[] = [container.stateNode.current];
    for (const { child, sibling } of all) {
      if (child) all.push(child);
      if (sibling) all.push(sibling);
    }
    return all;
  });

/** Opens a screen through the `navigation` prop of a rendered one. */
async function open(page: Page, opened: NonNullable<Place['opens']>) {
  const drawn = await drawnOn(page);
  await drawn.evaluate((all, [name, params]) => {
    const screen = all.findLast(({ memoizedProps }) => memoizedProps?.navigation?.navigate);
    if (!screen) throw new Error('No navigator');
    screen.memoizedProps?.navigation?.navigate?.(name, params);
  }, opened);
}

/** Phones apply `maxFontSizeMultiplier` themselves, browsers don't. */
async function limitTexts(page: Page, fontScale: number) {
  const drawn = await drawnOn(page);
  await drawn.evaluate((all, scale) => {
    for (const { memoizedProps, child } of all) {
      const limit = memoizedProps?.maxFontSizeMultiplier;
      if (!limit || limit >= scale) continue;
      let text = child;
      while (text && !(text.stateNode instanceof HTMLElement)) text = text.child;
      const element = text?.stateNode as HTMLElement | undefined;
      element?.style.setProperty('text-size-adjust', `${limit * 100}%`);
    }
  }, fontScale);
}

const ROLES = ['button', 'tab', 'checkbox', 'radio', 'link'] as const;

const findControl = (page: Page, name: string | RegExp) =>
  ROLES.map((role) => page.getByRole(role, { name, exact: true })).reduce((all, more) => all.or(more));

const HOLD_MS = 700;

/** Goes to the place as a person would, and waits until it is rendered. */
export async function visit(page: Page, place: Place, fontScale: number) {
  const requests = watchRequests(page);
  await settle(page, requests);
  if (place.opens) {
    await open(page, place.opens);
    await settle(page, requests);
  } else if (place.who && !place.path) {
    await passGreetings(page, requests);
  }
  for (const tap of place.taps ?? []) {
    const isHeld = typeof tap === 'object' && 'hold' in tap;
    const found = isHeld ? page.getByText(tap.hold) : findControl(page, tap);
    await found
      .filter({ visible: true })
      .first()
      .click({ timeout: PATIENCE_MS, delay: isHeld ? HOLD_MS : 0 });
    await settle(page, requests);
  }
  if (place.awaits) {
    await page.getByRole('textbox', { name: place.awaits }).waitFor({ timeout: PATIENCE_MS });
    await settle(page, requests);
  }
  if (place.scroll) {
    await page.mouse.move(180, 320);
    await page.mouse.wheel(0, place.scroll);
    await settle(page, requests);
  }
  if (fontScale > 1) await limitTexts(page, fontScale);
  await page.waitForTimeout(500);
}
