import { Asset, requestPermissionsAsync } from 'expo-media-library';
import type { View } from 'react-native';
import { captureRef, releaseCapture } from 'react-native-view-shot';

/** Saves a screenshot of a view in the phone's photo library; false if the user denies access to it. */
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
