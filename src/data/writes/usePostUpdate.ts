import { uploadPicture } from './uploadPicture';

const postWrites = {
  onUploadImage: (localPictureUri: string, onUploaded: (address: string) => void) =>
    uploadPicture('communityPostImages', localPictureUri, onUploaded),
};

/** Pictures of posts and chat messages. */
export const usePostUpdate = () => postWrites;
