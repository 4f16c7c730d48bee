import type { OnError } from './OnError';
import { uploadPicture } from './uploadPicture';

const postWrites = {
  onUploadImage: (localPictureUri: string, onUploaded: (address: string) => void, onError?: OnError) =>
    uploadPicture('communityPostImages', localPictureUri, onUploaded, onError),
};

/** Pictures of posts and chat messages. */
export const usePostUpdate = () => postWrites;
