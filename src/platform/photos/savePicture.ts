import { File, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';

import { randomUuid } from '../device/randomUuid';

/** Adds a picture from the network to the phone's photos; false when the user doesn't let the app do so. */
export async function savePicture(address: string): Promise<boolean> {
  const file = await File.downloadFileAsync(address, new File(Paths.cache, `${randomUuid()}.png`));
  try {
    const { granted } = await requestPermissionsAsync(true);
    if (granted) await Asset.create(file.uri);
    return granted;
  } finally {
    file.delete();
  }
}
