import { View } from 'react-native';
import { TAG_TO_INSTRUMENT, toInstrument } from '@/data/users/contract/instruments';
import { IMG_ICON } from '@/theme/pictures';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { ImageBasic } from './ImageBasic';

export function ImageInstrument(props: { tag: string; width: number; onPress?: PressHandler }) {
  const { tag, width, onPress } = props;
  return (
    <View style={{ width, height: width, overflow: 'hidden' }}>
      <ImageBasic
        cover
        aria-label={TAG_TO_INSTRUMENT[toInstrument(tag)]}
        asset={{ uri: IMG_ICON.instrument(tag) }}
        width={width}
        height={width}
        onPress={onPress}
      />
    </View>
  );
}
