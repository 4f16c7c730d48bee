import { View } from 'react-native';
import { IMG_ICON } from '@/theme/IMG_ICON';
import type { PressHandler } from '@/ui/controls/usePressGuard';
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
