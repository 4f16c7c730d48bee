import { useState } from 'react';
import { usePostUpdate } from '@/data/writes/uploadPicture';
import { randomUuid } from '@/platform/device/randomUuid';
import { useToasts } from '@/ui/notices/useToasts';
import { choosePhoto } from '@/ui/pictures/choosePhoto';

const UPLOADING = 'loading';

export interface PostPicture {
  id: string;
  /** "loading" while it is on its way up. */
  address: string;
}

/** The pictures of a post that is being written. Each goes up by itself; one that fails is gone again. */
export function usePostPictures() {
  const [pictures, setPictures] = useState<readonly PostPicture[]>([]);
  const { onUploadImage } = usePostUpdate();
  const { onShowError } = useToasts();

  const remove = (id: string) => setPictures((all) => all.filter((picture) => picture.id !== id));
  const upload = async (uri: string) => {
    const id = randomUuid();
    setPictures((all) => [...all, { id, address: UPLOADING }]);
    const outcome = await onUploadImage(uri, (address) =>
      setPictures((all) => all.map((picture) => (picture.id === id ? { id, address } : picture))),
    );
    if (outcome === 'written') return;
    remove(id);
    onShowError('Unable to upload picture');
  };
  return {
    pictures,
    isUploading: pictures.some(({ address }) => address === UPLOADING),
    remove,
    /** Settles with the choice: the next picture may be chosen while this one goes up. */
    async add() {
      const photo = await choosePhoto({ width: 600 });
      if (photo.outcome === 'picked') void upload(photo.uri);
    },
  };
}
