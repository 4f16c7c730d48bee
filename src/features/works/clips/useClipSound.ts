import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import { handleError } from '@/base/handleError';
import { services } from '@/base/services';
import { openSound, type Sound, type SoundStatus } from '@/platform/audio/openSound';
import { getPictureAddress } from '@/ui/pictures/pictureAddresses';

/** Keeps a sound open until unmount, and pauses it when another page covers this one. `status` is undefined until it has loaded. */
export function useClipSound(uri: string): { status?: SoundStatus; togglePlay: () => void } {
  const [sound, setSound] = useState<Sound>();
  const [status, setStatus] = useState<SoundStatus>();
  const navigation = useContext(NavigationContext);

  useEffect(() => {
    if (!uri) return;
    let isGone = false;
    let opened: Sound | undefined;
    services()
      .files.renewAddress(getPictureAddress(uri))
      .then((address) => {
        if (isGone) return;
        opened = openSound(address, setStatus);
        setSound(opened);
      })
      .catch(handleError);
    return () => {
      isGone = true;
      opened?.close();
      setSound(undefined);
      setStatus(undefined);
    };
  }, [uri]);

  // Covered pages are frozen, so this can't wait for the next render.
  useEffect(() => sound && navigation?.addListener('blur', () => sound.pause()), [navigation, sound]);

  const togglePlay = () => {
    if (status) status.isPlaying ? sound?.pause() : sound?.play();
  };
  return { status, togglePlay };
}
