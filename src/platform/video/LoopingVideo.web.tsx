import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import type { LoopingVideoProps } from './LoopingVideo';

/** The package's own web player doesn't catch the error of `play()` when the page closes first. */
export function LoopingVideo({ uri, isPlaying = true, isOnce = false, contain, style }: LoopingVideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    if (isPlaying) video.current?.play().catch(() => undefined);
    else video.current?.pause();
  }, [isPlaying]);
  return (
    <View style={style}>
      <video
        aria-hidden
        ref={video}
        src={uri}
        autoPlay={isPlaying}
        loop={!isOnce}
        muted
        playsInline
        style={{ width: '100%', height: '100%', objectFit: contain ? 'contain' : 'cover' }}
      />
    </View>
  );
}
