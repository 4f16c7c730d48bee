import { File, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';

import { randomUuid } from '../device/randomUuid';

/** Downloads a picture into the phone's photo library; false if the user denies access to it. */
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
