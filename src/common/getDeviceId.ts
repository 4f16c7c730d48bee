import { getAndroidId } from '@/platform/device/getAndroidId';
import { randomUuid } from '@/platform/device/randomUuid';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { secureStorage } from '@/platform/storage/secureStorage';

const KEY = 'deviceId';

/** Identifies this device to the backend. The id is the same for all its users, and survives restarts. */
export async function getDeviceId(): Promise<string> {
  const stored = (await secureStorage.getItem(KEY)) ?? (await deviceStorage.getItem(KEY));
  if (stored) return stored;
  const id = getAndroidId() ?? randomUuid();
  await secureStorage.setItem(KEY, id);
  return id;
}
