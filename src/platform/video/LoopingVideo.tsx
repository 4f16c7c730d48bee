import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';

import type { LoopingVideoProps } from './LoopingVideoProps';

/** A silent film that fills its box and starts over at its end; always from its beginning. */
export function LoopingVideo({ uri, isPlaying = true, isOnce = false, contain, style }: LoopingVideoProps) {
  const player = useVideoPlayer(uri, (made) => {
    made.loop = !isOnce;
    made.muted = true;
  });
  useEffect(() => {
    if (isPlaying) player.play();
    else player.pause();
  }, [player, isPlaying]);
  return (
    <VideoView
      player={player}
      contentFit={contain ? 'contain' : 'cover'}
      nativeControls={false}
      // The other kind lies behind the app's window, where nothing can fade it or blend it with what is around.
      surfaceType="textureView"
      style={style}
    />
  );
}
