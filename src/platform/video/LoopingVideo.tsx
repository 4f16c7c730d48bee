import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface Props {
  uri: string;
  isPlaying?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A silent film that fills its box and starts over at its end; downloaded once and kept on the device. */
export function LoopingVideo({ uri, isPlaying = true, style }: Props) {
  const player = useVideoPlayer({ uri, useCaching: true }, (made) => {
    made.loop = true;
    made.muted = true;
  });
  useEffect(() => {
    if (isPlaying) player.play();
    else player.pause();
  }, [player, isPlaying]);
  return <VideoView player={player} contentFit="cover" nativeControls={false} style={style} />;
}
