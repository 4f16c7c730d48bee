import type { WriteOutcome } from '@/base/dbUpdate';
import { services } from '@/base/services';
import { randomUuid } from '@/platform/device/randomUuid';
import { settleWrite } from './settleWrite';

/** Uploads a picture from this device under a new name and passes its download address to `onUploaded`. */
export const uploadPicture = (
  folder: string,
  localPictureUri: string,
  onUploaded: (address: string) => void,
): Promise<WriteOutcome> =>
  settleWrite(
    async () => services().files.upload(`${folder}/${randomUuid()}.png`, localPictureUri),
    onUploaded,
  );

const postWrites = {
  onUploadImage: (localPictureUri: string, onUploaded: (address: string) => void) =>
    uploadPicture('communityPostImages', localPictureUri, onUploaded),
};

/** For pictures in posts and chat messages. */
export const usePostUpdate = () => postWrites;
