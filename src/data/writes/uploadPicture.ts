import { services } from '@/app/base/services';
import { randomUuid } from '@/platform/device/randomUuid';
import type { OnError } from './OnError';
import { settleWrite } from './settleWrite';

/** Stores a picture of this device under a new name in the folder and hands over its download address. */
export const uploadPicture = (
  folder: string,
  localPictureUri: string,
  onUploaded: (address: string) => void,
  onError?: OnError,
): Promise<void> =>
  settleWrite(
    async () => services().files.upload(`${folder}/${randomUuid()}.png`, localPictureUri),
    'Unable to upload picture',
    onUploaded,
    onError,
  );
