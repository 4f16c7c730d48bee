import type { Browser, BrowserContext, Locator, Page, Request } from 'playwright-core';
import type { SeedAccount } from '../../services/seed/SeedData';
import { controlOf } from './control';
import { eventually } from './eventually';
import { storageOf } from './signIn';

export interface PhoneOptions {
  width?: number;
  height?: number;
  /** The text size that the person set on the phone. */
  fontScale?: number;
  /**
   * The phone's clock begins at the services' time, and `moveTime` moves it too; animations then run on a clock of
   * their own.
   */
  hasMovableClock?: boolean;
  /** The link that starts the app. */
  path?: string;
}

type Role = Parameters<Page['getByRole']>[0];
type Name = string | RegExp;

const isOutside = (url: URL): boolean =>
  /^(http|ws)s?:$/.test(url.protocol) && !['127.0.0.1', 'localhost'].includes(url.hostname);

declare global {
  var announcements: string[];
  /** Announced texts that the page has also shown since the last press. Notices are gone after a few seconds. */
  var notices: string[];
}

/** Removes every announcement from the page, where `sees` would find it as a second copy of a visible text. */
function recordAnnouncements() {
  globalThis.announcements = [];
  globalThis.notices = [];
  for (const press of ['pointerdown', 'keydown']) {
    addEventListener(press, () => globalThis.notices.splice(0), { capture: true });
  }
  const noteShown = (text: string, triesLeft = 20) => {
    if (document.body.textContent.includes(text)) globalThis.notices.push(text);
    else if (triesLeft > 0) setTimeout(noteShown, 50, text, triesLeft - 1);
  };
  const record = new MutationObserver((changes) => {
    for (const line of changes.flatMap(({ addedNodes }) => [...addedNodes])) {
      (line as ChildNode).remove();
      if (!line.textContent) continue;
      globalThis.announcements.push(line.textContent);
      noteShown(line.textContent);
    }
  });
  addEventListener('DOMContentLoaded', () => {
    const region = document.querySelector('[role=log][aria-live]');
    if (region) record.observe(region, { childList: true });
  });
}

/** A user's phone. It finds things as a screen reader does: by role and accessible name. */
export class Phone {
  readonly page: Page;
  readonly hasMovableClock: boolean;
  /** Page errors, and requests that leave this machine. Either fails the test. */
  readonly problems: string[];
  private readonly context: BrowserContext;
  private readonly url: string;
  /** Requests to the services that are still in flight. */
  private readonly underWay = new Set<Request>();
  private requestCount = 0;

  private constructor(page: Page, problems: string[], url: string, hasMovableClock: boolean) {
    page.setDefaultTimeout(60_000);
    page.on('pageerror', (error) =>
      problems.push(`page error: ${error.stack || `${error.name}: ${error.message}`}`),
    );
    page.on('request', (request) => {
      if (request.method() === 'GET') return;
      this.requestCount++;
      this.underWay.add(request);
    });
    page.on('requestfinished', (request) => this.underWay.delete(request));
    page.on('requestfailed', (request) => this.underWay.delete(request));
    this.page = page;
    this.context = page.context();
    this.problems = problems;
    this.url = url;
    this.hasMovableClock = hasMovableClock;
  }

  static async open(browser: Browser, url: string, account?: SeedAccount, options: PhoneOptions = {}) {
    const { width = 412, height = 915, fontScale = 1, hasMovableClock = false, path = '' } = options;
    const problems: string[] = [];
    const context = await browser.newContext({
      viewport: { width, height },
      deviceScaleFactor: 2,
      isMobile: true,
      hasTouch: true,
      permissions: ['clipboard-read', 'clipboard-write', 'microphone'],
      ...(account && { storageState: await storageOf(url, account) }),
    });
    await context.route(isOutside, (route) => {
      problems.push(`outside request: ${route.request().url()}`);
      return route.abort();
    });
    await context.routeWebSocket(isOutside, (socket) => {
      problems.push(`outside request: ${socket.url()}`);
      return socket.close();
    });
    // The tools' transpiler wraps functions in a helper that pages don't know.
    await context.addInitScript(`globalThis.__name = (value) => value; (${recordAnnouncements})();`);
    const page = await context.newPage();
    const phone = new Phone(page, problems, url, hasMovableClock);
    if (hasMovableClock) {
      const { now } = await controlOf(url)('clock', {});
      await page.clock.install({ time: now });
    }
    if (fontScale !== 1) {
      await page.addInitScript((scale) => {
        addEventListener('DOMContentLoaded', () =>
          document.documentElement.style.setProperty('text-size-adjust', `${scale * 100}%`),
        );
      }, fontScale);
    }
    await page.goto(url + path);
    return phone;
  }

  /** Another window of the same browser. */
  async openWindow(): Promise<Phone> {
    const phone = new Phone(await this.context.newPage(), this.problems, this.url, false);
    await phone.restartApp();
    return phone;
  }

  /** The browser's "Duplicate tab": the copy begins with what this window has stored. */
  async copyWindow(): Promise<Phone> {
    const [page] = await Promise.all([
      this.context.waitForEvent('page'),
      this.page.evaluate(() => void globalThis.open(location.href)),
    ]);
    return new Phone(page, this.problems, this.url, false);
  }

  /** Opens one of the app's links; the app restarts, as after a kill. */
  async openLink(path: string): Promise<void> {
    await this.page.goto(this.url + path);
  }

  /** Ends the app at once and starts it again. */
  async restartApp(): Promise<void> {
    await this.page.goto('about:blank');
    await this.page.goto(this.url);
  }

  async tap(name: Name, role: Role = 'button'): Promise<void> {
    await this.page.getByRole(role, { name, exact: true }).click();
  }

  /** Keeps pressing until that has opened something: a busy page notices late that a press is a long one. */
  async hold(element: Locator, opened: Name, role?: Role): Promise<void> {
    await element.hover();
    await this.page.mouse.down();
    await this.sees(opened, role);
    await this.page.mouse.up();
  }

  async write(field: Name, text: string): Promise<void> {
    await this.page.getByRole('textbox', { name: field, exact: true }).fill(text);
  }

  /**
   * Waits until the text, or a control of this role and name, is in sight. A notice may have come and gone since the
   * last press: on a busy machine the test can look too late.
   */
  async sees(name: Name, role?: Role): Promise<void> {
    const element = this.find(name, role).first();
    if (role) return element.waitFor();
    await eventually(async () => {
      if (!(await this.takeNotice(name))) await element.waitFor({ timeout: 1000 });
    });
  }

  /** Waits until nothing of the kind is in sight. */
  async seesNo(name: Name, role?: Role): Promise<void> {
    await this.find(name, role).first().waitFor({ state: 'hidden' });
  }

  /** Waits until the text has been announced. Returns all announcements since the last call. */
  async hears(text: string | RegExp): Promise<string[]> {
    const said: string[] = [];
    await eventually(async () => {
      said.push(...(await this.page.evaluate(() => globalThis.announcements.splice(0))));
      expect(said).toContainEqual(text instanceof RegExp ? expect.stringMatching(text) : text);
    });
    return said;
  }

  /** Waits until no request is in flight, since optimistic updates show before they are stored. */
  async settles(): Promise<void> {
    await eventually(async () => {
      const before = this.requestCount;
      await this.page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 100)));
      if (this.underWay.size > 0 || this.requestCount > before) {
        throw new Error(`No answer yet: ${[...this.underWay].map((request) => request.url())}`);
      }
    });
  }

  /** Scrolls down, or up by a negative step, until the text is visible, since lists only render nearby rows. */
  async scrollTo(text: Name, step = 600): Promise<void> {
    await this.page.mouse.move(200, 400);
    await eventually(async () => {
      if (await this.find(text).first().isVisible()) return;
      await this.page.mouse.wheel(0, step);
      throw new Error(`No "${text}" in the list`);
    });
  }

  async setOffline(isOffline: boolean): Promise<void> {
    await this.context.setOffline(isOffline);
  }

  /** Sends the app to the background, or brings it back. */
  async setInFront(isInFront: boolean): Promise<void> {
    await this.page.evaluate(
      (state) => {
        Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
        document.dispatchEvent(new Event('visibilitychange'));
      },
      isInFront ? 'visible' : 'hidden',
    );
  }

  async close(): Promise<void> {
    await this.context.close();
  }

  private takeNotice(name: Name): Promise<boolean> {
    return this.page.evaluate((wanted) => {
      const { notices } = globalThis;
      const index = notices.findIndex((text) =>
        typeof wanted === 'string' ? text === wanted : wanted.test(text),
      );
      if (index >= 0) notices.splice(index, 1);
      return index >= 0;
    }, name);
  }

  private find(name: Name, role?: Role) {
    const found = role ? this.page.getByRole(role, { name, exact: true }) : this.page.getByText(name);
    return found.filter({ visible: true });
  }
}
