import type { WriteOutcome } from '@/base/dbUpdate';
import { services } from '@/base/services';
import { randomUuid } from '@/platform/device/randomUuid';
import { settleWrite } from './settleWrite';

/** Stores a picture of this device under a new name in the folder and hands over its download address. */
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

/** Pictures of posts and chat messages. */
export const usePostUpdate = () => postWrites;
