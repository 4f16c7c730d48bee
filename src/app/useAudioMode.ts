import { useEffect } from 'react';
import { noop } from '@/base/noop';
import { prepareAudio } from '@/platform/audio/prepareAudio';

/** If this fails, the platform's default audio mode stays in use. */
export function useAudioMode(): void {
  useEffect(() => {
    prepareAudio().catch(noop);
  }, []);
}
