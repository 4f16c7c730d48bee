import { existsSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser } from 'playwright-core';
import type { ControlRequests } from '../../services/control/controlRequests';
import { type RunningServices, startServices } from '../../services/startServices';
import { type Control, controlOf } from './control';
import { eventually } from './eventually';
import { launchBrowser } from './launchBrowser';
import { Phone, type PhoneOptions } from './Phone';

/** A seeded account, by its letter or its name. */
type Person = string;

export interface RunningApp {
  /** The phone of a signed-in account, or of a new user. */
  openPhone(person?: Person | null, options?: PhoneOptions): Promise<Phone>;
  control: Control;
  /** Sends a push once one of the user's phones is connected, which takes a moment after the app's start. */
  push(push: ControlRequests['push']): Promise<void>;
  /** Lets time pass for the services and for all phones with a movable clock. */
  moveTime(milliseconds: number): Promise<void>;
  /** Ends the services and starts them again on what they had stored. */
  restartServices(): Promise<void>;
  readonly url: string;
}

/**
 * Call it once, at the top of a journey file: it serves the built app with freshly seeded services to all tests of the
 * file. Phones are closed after each test, which fails if one of them had a problem.
 */
export function startApp(): RunningApp {
  let services: RunningServices;
  let browser: Browser;
  let phones: Phone[] = [];
  const folder = mkdtempSync(join(tmpdir(), 'virel-'));

  const start = (port: number) =>
    startServices({ port, webRoot: 'dist/web', dataFile: join(folder, 'services.json') });

  beforeAll(async () => {
    if (!existsSync('dist/web/index.html')) throw new Error('Build the app first: npm run build:web');
    services = await start(0);
    browser = await launchBrowser();
  });

  afterEach(async () => {
    const problems = phones.flatMap((phone) => phone.problems);
    await Promise.all(phones.map((phone) => phone.close()));
    phones = [];
    expect(problems).toEqual([]);
  });

  afterAll(async () => {
    await browser?.close();
    await services?.close();
    rmSync(folder, { recursive: true, force: true });
  });

  const accountOf = (person: Person) => {
    const account = services.accounts.find(({ role, name }) => person === role || person === name);
    if (!account) throw new Error(`No seeded account "${person}"`);
    return account;
  };

  return {
    get url() {
      return services.url;
    },
    async openPhone(person, options) {
      const account = person ? accountOf(person) : undefined;
      const phone = await Phone.open(browser, services.url, account, options);
      phones.push(phone);
      return phone;
    },
    control: (action, request) => controlOf(services.url)(action, request),
    push: (push) =>
      eventually(async () => {
        expect((await controlOf(services.url)('push', push)).devices).toBeGreaterThan(0);
      }),
    async moveTime(milliseconds) {
      await controlOf(services.url)('clock', { ahead: milliseconds });
      for (const phone of phones) {
        if (phone.hasMovableClock) await phone.page.clock.fastForward(milliseconds);
      }
    },
    async restartServices() {
      await services.close();
      services = await start(Number(new URL(services.url).port));
    },
  };
}
