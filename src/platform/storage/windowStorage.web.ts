import { openStorage } from './browserStorage';
import type { KeyValueStorage } from './KeyValueStorage';
import { secureStorage } from './secureStorage';

/** Keeps the name of the lock that this window holds while it is open. */
const LOCK = 'window';

/** A reloaded page may release its lock late. */
const RELEASE_MS = 1000;

/** Browsers offer no locks on insecure origins, and refuse them where they may store nothing. */
const locks = (navigator as Partial<Navigator>).locks;

const own = openStorage('sessionStorage');

const isReleased = (name: string) =>
  locks?.request(name, { signal: AbortSignal.timeout(RELEASE_MS) }, () => true).catch(() => false);

/** Each time under a new name: while the page was away, a copy of the window may have taken the last one. */
function holdLock() {
  const name = `${LOCK} ${Date.now()} ${Math.random()}`;
  own.setItem(LOCK, name);
  const isLeft = new Promise<void>((resolve) => {
    addEventListener('pagehide', () => resolve(), { once: true });
  });
  locks?.request(name, () => isLeft).catch(() => undefined);
}

// A page that was left may live on, because the browser keeps it for its Back button.
addEventListener('pageshow', ({ persisted }) => {
  if (persisted) holdLock();
});

const isAnotherOpen = (async () => {
  const { held = [] } = (await locks?.query().catch(() => undefined)) ?? {};
  const open = held.flatMap(({ name }) => (name?.startsWith(LOCK) ? name : []));
  const last = own.getItem(LOCK);
  // A browser copies a window together with its values, which belong to the first one.
  const isCopy = last !== null && open.includes(last) && !(await isReleased(last));
  if (isCopy) own.clear();
  holdLock();
  return isCopy || open.some((other) => other !== last);
})();

/**
 * Each window keeps its own values, which survive a reload. A new window, and a copy of one, starts with the values
 * stored last, unless another window is open.
 */
export const windowStorage: KeyValueStorage = {
  async getItem(key) {
    const isSecond = await isAnotherOpen; // a copy has dropped the first one's values by then
    const kept = own.getItem(key);
    if (kept !== null) return kept || null;
    const last = isSecond ? null : await secureStorage.getItem(key);
    if (last !== null) own.setItem(key, last);
    return last;
  },
  async setItem(key, value) {
    own.setItem(key, value);
    await secureStorage.setItem(key, value);
  },
  async removeItem(key) {
    const kept = own.getItem(key);
    own.setItem(key, ''); // after a reload, the window must not start with another one's value
    if (kept === (await secureStorage.getItem(key))) await secureStorage.removeItem(key);
  },
};
