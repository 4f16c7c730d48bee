import type { KeyValueStorage } from './KeyValueStorage';
import { secureStorage } from './secureStorage';

/** Every open window of the app holds it. */
const LOCK = 'window';

/** Browsers give no locks to pages that another machine sends without encryption. */
const locks = (navigator as Partial<Navigator>).locks;

const isAnotherOpen = (async () => {
  const { held = [] } = (await locks?.query()) ?? {};
  void locks?.request(LOCK, { mode: 'shared' }, () => new Promise(() => undefined));
  return held.some(({ name }) => name === LOCK);
})();

const own = {
  get: (key: string) => sessionStorage.getItem(key),
  set: (key: string, value: string) => sessionStorage.setItem(key, value),
};

/**
 * Each window keeps its own values, also when it is loaded again. One that is opened while no other is begins with
 * those that were stored last.
 */
export const windowStorage: KeyValueStorage = {
  async getItem(key) {
    const kept = own.get(key);
    if (kept !== null) return kept || null;
    const last = (await isAnotherOpen) ? null : await secureStorage.getItem(key);
    if (last !== null) own.set(key, last);
    return last;
  },
  async setItem(key, value) {
    own.set(key, value);
    await secureStorage.setItem(key, value);
  },
  async removeItem(key) {
    const kept = own.get(key);
    own.set(key, ''); // loaded again, the window must not begin with another one's
    if (kept === (await secureStorage.getItem(key))) await secureStorage.removeItem(key);
  },
};
