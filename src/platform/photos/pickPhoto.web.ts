import { getCrop, PHOTO_QUALITY, type PhotoShape, type PickedPhoto } from './PickedPhoto';

/** A browser has no photo library and no editor: the user chooses a file, which is cropped around its centre. */
export async function pickPhoto(shape: PhotoShape): Promise<PickedPhoto> {
  const file = await chooseFile();
  if (!file) return { outcome: 'cancelled' };
  try {
    return { outcome: 'picked', uri: URL.createObjectURL(await shrink(file, shape)) };
  } catch {
    return { outcome: 'failed' };
  }
}

const chooseFile = () =>
  new Promise<File | undefined>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
  });

async function shrink(file: File, shape: PhotoShape): Promise<Blob> {
  const photo = await createImageBitmap(file);
  const crop = getCrop(photo, shape);
  const height = shape.height ?? Math.round((shape.width * crop.height) / crop.width);
  const canvas = new OffscreenCanvas(shape.width, height);
  const context = canvas.getContext('2d');
  if (!context) throw new Error('This browser draws no pictures.');
  // In a JPEG, transparent areas turn black, such as the background of sheet music.
  context.fillStyle = 'white';
  context.fillRect(0, 0, shape.width, height);
  context.drawImage(photo, crop.originX, crop.originY, crop.width, crop.height, 0, 0, shape.width, height);
  photo.close();
  return canvas.convertToBlob({ type: 'image/jpeg', quality: PHOTO_QUALITY });
}
