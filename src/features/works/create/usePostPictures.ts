import { usePostUpdate } from '@/data/writes/uploadPicture';
import { type PostPicture, useDraft } from '@/features/chat/public/useDraft';
import { randomUuid } from '@/platform/device/randomUuid';
import { useToasts } from '@/ui/notices/useToasts';
import { choosePhoto } from '@/ui/pictures/choosePhoto';

const UPLOADING = 'loading';

/** The pictures of an unsent post. Each uploads on its own, and is removed again if that fails. */
export function usePostPictures(conversation: string) {
  const { draft, change } = useDraft(conversation);
  const { pictures } = draft;
  const setPictures = (update: (all: readonly PostPicture[]) => readonly PostPicture[]) =>
    change((held) => ({ pictures: update(held.pictures) }));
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
    /** Resolves once a picture is chosen, so that the next one can be chosen during the upload. */
    async add() {
      const photo = await choosePhoto({ width: 600 });
      if (photo.outcome === 'picked') void upload(photo.uri);
    },
  };
}
