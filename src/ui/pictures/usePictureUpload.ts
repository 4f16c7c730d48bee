import { useRef } from 'react';
import type { PhotoShape, PickedPhoto } from '@/platform/photos/PickedPhoto';
import { showToast } from '@/ui/notices/toasts';
import { choosePhoto } from './choosePhoto';

interface PictureUpload {
  /** An address, "loading" during an upload, or empty. */
  picture: string;
  setPicture: (picture: string) => void;
  shape: PhotoShape;
  /** For example `onUploadAvatar`. The upload has failed if it ends without an address. */
  upload: (uri: string, onUploaded: (address: string) => void) => Promise<unknown>;
}

/**
 * Lets the user choose the picture of a form or a message, and uploads it at once. An upload is ignored if its
 * picture was cleared or replaced in the meantime; after a failure the previous picture returns.
 */
export function usePictureUpload({ picture, setPicture, shape, upload }: PictureUpload) {
  const current = useRef({ turn: 0, before: '' });

  return {
    async choosePicture(): Promise<PickedPhoto['outcome']> {
      const photo = await choosePhoto(shape);
      if (photo.outcome !== 'picked') return photo.outcome;

      const turn = current.current.turn + 1;
      const before = picture === 'loading' ? current.current.before : picture;
      current.current = { turn, before };
      setPicture('loading');
      let address: string | undefined;
      await upload(photo.uri, (uploaded) => {
        address = uploaded;
      });
      if (turn !== current.current.turn) return 'picked';
      setPicture(address ?? before);
      if (address !== undefined) return 'picked';
      showToast({ body: 'Unable to upload picture', isError: true });
      return 'failed';
    },

    clearPicture(): void {
      current.current.turn++;
      setPicture('');
    },
  };
}
