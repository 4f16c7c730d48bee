import { View } from 'react-native';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { IMG_ICON } from '@/ui/theme/IMG_ICON';
import { ImageBasic } from './ImageBasic';

export function ImageInstrument(props: { tag: string; width: number; onPress?: PressHandler }) {
  const { tag, width, onPress } = props;
  return (
    <View style={{ width, height: width, overflow: 'hidden' }}>
      <ImageBasic
        cover
        aria-label={tag}
        asset={{ uri: IMG_ICON.instrument(tag) }}
        width={width}
        height={width}
        onPress={onPress}
      />
    </View>
  );
}
