import { getAndroidId } from '@/platform/device/getAndroidId';
import { randomUuid } from '@/platform/device/randomUuid';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { secureStorage } from '@/platform/storage/secureStorage';

const KEY = 'deviceId';

/** The id under which the backend knows this device, the same for all its users and through all restarts. */
export async function getDeviceId(): Promise<string> {
  const stored = (await secureStorage.getItem(KEY)) ?? (await deviceStorage.getItem(KEY));
  if (stored) return stored;
  const id = getAndroidId() ?? randomUuid();
  await secureStorage.setItem(KEY, id);
  return id;
}
