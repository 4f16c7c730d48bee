import { showAlert } from '@/platform/alerts/showAlert';
import type { PhotoShape, PickedPhoto } from '@/platform/photos/PickedPhoto';
import { pickPhoto } from '@/platform/photos/pickPhoto';
import { showToast } from '@/ui/notices/toasts';

export async function choosePhoto(shape: PhotoShape): Promise<PickedPhoto> {
  const photo = await pickPhoto(shape);
  if (photo.outcome === 'refused') {
    showAlert(
      'Camera Roll Permissions',
      'Please go to your phone settings to enable camera roll permissions for Virel.',
    );
  }
  if (photo.outcome === 'failed') showToast({ body: 'Please try again', isError: true });
  return photo;
}
