import { useEffect } from 'react';
import { noop } from '@/base/noop';
import { prepareAudio } from '@/platform/audio/prepareAudio';

/** Where it fails, sound plays as the platform likes. */
export function useAudioMode(): void {
  useEffect(() => {
    prepareAudio().catch(noop);
  }, []);
}
