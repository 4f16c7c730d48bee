import { secureStorage } from '@/platform/storage/secureStorage';

jest.mock('expo-secure-store', () => {
  const items = new Map<string, string>();
  const checked = (key: string) => {
    if (!/^[\w.-]+$/.test(key)) throw new Error(`Invalid key: ${key}`);
    return key;
  };
  return {
    getItemAsync: async (key: string) => items.get(checked(key)) ?? null,
    setItemAsync: async (key: string, value: string) => void items.set(checked(key), value),
    deleteItemAsync: async (key: string) => void items.delete(checked(key)),
  };
});

test('the secure storage accepts any key, and keeps similar ones apart', async () => {
  const keys = ['firebase:authUser:a-b:[DEFAULT]', 'firebase_authUser_a-b_[DEFAULT]', 'firebase_3a_authUser'];
  for (const key of keys) await secureStorage.setItem(key, key);
  for (const key of keys) expect(await secureStorage.getItem(key)).toBe(key);
  await secureStorage.removeItem(keys[0] ?? '');
  expect(await Promise.all(keys.map(secureStorage.getItem))).toEqual([null, ...keys.slice(1)]);
});
