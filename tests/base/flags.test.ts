import { FeatureFlag } from '@/base/flags/FeatureFlag';
import { FeatureFlagKey } from '@/base/flags/FeatureFlagKey';
import { FeatureFlagManager } from '@/base/flags/FeatureFlagManager';
import { isClientVersionSupported } from '@/base/flags/useClientVersionSupported';
import { installServices, type Services } from '@/base/services';
import type { FlagVariant } from '@/platform/flags/FlagService';

type Variants = Record<string, FlagVariant>;

/** The flag service answers each fetch when the test says so. */
function startFlags() {
  const fetches: { uid: string; answer(variants: Variants): void; fail(): void }[] = [];
  const fetchVariants = (uid: string) =>
    new Promise<Variants>((answer, reject) =>
      fetches.push({ uid, answer, fail: () => reject(new Error('Timed out')) }),
    );
  installServices({ flags: { fetchVariants } } as unknown as Services);
  const manager = new FeatureFlagManager();
  const heard: (string | undefined)[] = [];
  manager.subscribe(FeatureFlagKey.AdminDeveloperMode, ({ value }) => heard.push(value));
  return { manager, fetches, heard, isStaff: () => manager.flag(FeatureFlagKey.AdminDeveloperMode)?.isOn() };
}

const ON = { [FeatureFlagKey.AdminDeveloperMode]: { value: 'ON' } };
const settle = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('concurrent reads share one fetch, and only changes are emitted', async () => {
  const { manager, fetches, heard } = startFlags();
  await manager.initialize();
  expect(fetches).toEqual([]); // nobody is signed in
  manager.identify('ann');
  for (let reader = 0; reader < 3; reader++) void manager.fetch();
  expect(fetches).toHaveLength(1);
  fetches[0]?.answer(ON);
  await jest.advanceTimersByTimeAsync(60_000);
  fetches[1]?.answer(ON);
  await settle();
  expect(heard).toEqual(['on']);
});

test('the next user starts with the defaults, even if answers for the previous one arrive late', async () => {
  const { manager, fetches, isStaff } = startFlags();
  await manager.initialize();
  manager.identify('ann');
  void manager.fetch();
  fetches[0]?.answer(ON);
  await settle();
  expect(isStaff()).toBe(true);

  void manager.fetch();
  manager.identify('bob');
  expect(isStaff()).toBe(false);
  fetches[1]?.fail();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(fetches.map(({ uid }) => uid)).toEqual(['ann', 'ann', 'bob']);

  fetches[2]?.fail();
  await jest.advanceTimersByTimeAsync(180_000);
  expect(fetches).toHaveLength(3); // until somebody reads a flag again
  void manager.initialize();
  expect(fetches).toHaveLength(4);
});

test.each([
  [undefined, true],
  [{}, true],
  [{ minSupportedMajorVersion: 8 }, true],
  [{ minSupportedMajorVersion: '8.9' }, true],
  [{ minSupportedMajorVersion: 9 }, false],
  [{ minSupportedMajorVersion: 'soon' }, false],
])('a minimum version of %j supports this build: %s', (payload, isSupported) => {
  expect(isClientVersionSupported(new FeatureFlag(FeatureFlagKey.ClientVersion, undefined, payload))).toBe(
    isSupported,
  );
});
