import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface LoopingVideoProps {
  uri: string;
  isPlaying?: boolean;
  /** Stops at the last frame instead of looping. */
  isOnce?: boolean;
  /** Shows the whole video, with margins if the box has another shape. */
  contain?: boolean;
  style?: StyleProp<ViewStyle>;
}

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
      // The default surface lies behind the app's window, where it can't fade or blend with its surroundings.
      surfaceType="textureView"
      style={style}
    />
  );
}
