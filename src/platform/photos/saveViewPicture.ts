import { Asset, requestPermissionsAsync } from 'expo-media-library';
import type { View } from 'react-native';
import { captureRef, releaseCapture } from 'react-native-view-shot';

/** Adds a picture of what a view shows to the phone's photos; false when the user doesn't let the app do so. */
export async function saveViewPicture(view: View | null): Promise<boolean> {
  const { granted } = await requestPermissionsAsync(true);
  if (!granted) return false;
  const file = await captureRef(view, { quality: 1 });
  try {
    await Asset.create(file);
  } finally {
    releaseCapture(file);
  }
  return true;
}
