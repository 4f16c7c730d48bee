import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { launchImageLibraryAsync, requestMediaLibraryPermissionsAsync } from 'expo-image-picker';
import { getCrop, PHOTO_QUALITY, type PhotoShape, type PickedPhoto } from './PickedPhoto';

export async function pickPhoto(shape: PhotoShape): Promise<PickedPhoto> {
  try {
    const { granted } = await requestMediaLibraryPermissionsAsync();
    if (!granted) return { outcome: 'refused' };
    const { assets } = await launchImageLibraryAsync({
      mediaTypes: ['images'],
      ...(shape.height && { allowsEditing: true, aspect: [shape.width, shape.height] }),
    });
    const photo = assets?.[0];
    if (!photo) return { outcome: 'cancelled' };
    const original = await ImageManipulator.manipulate(photo.uri).renderAsync();
    const small = await ImageManipulator.manipulate(original)
      .crop(getCrop(original, shape))
      .resize(shape)
      .renderAsync();
    // In a JPEG, transparent areas turn black, such as the background of sheet music.
    const format = photo.mimeType === 'image/png' ? SaveFormat.WEBP : SaveFormat.JPEG;
    const { uri } = await small.saveAsync({ compress: PHOTO_QUALITY, format });
    return { outcome: 'picked', uri };
  } catch {
    return { outcome: 'failed' };
  }
}
