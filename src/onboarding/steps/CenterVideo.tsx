import { View } from 'react-native';
import { DIM_WIDTH } from '@/app/base/screen';
import { LoopingVideo } from '@/platform/video/LoopingVideo';
import { OKA } from '@/ui/OKA';

interface Props {
  uri: string;
  /** Shown until the film plays. */
  still?: string;
  /** Height as a share of the screen's width. */
  factor?: number;
  /** Shows the whole film instead of filling the place. */
  contain?: boolean;
}

/** The film in the middle of a page, as wide as the screen whatever the page's margins are. */
export function CenterVideo({ uri, still, factor = 1, contain }: Props) {
  const size = { width: DIM_WIDTH, height: DIM_WIDTH * factor };
  return (
    <View style={{ ...size, alignSelf: 'center' }}>
      {still && (
        <OKA.Image
          cover={!contain}
          asset={{ uri: still }}
          {...size}
          containerStyle={{ position: 'absolute' }}
        />
      )}
      <LoopingVideo uri={uri} contain={contain} style={size} />
    </View>
  );
}
