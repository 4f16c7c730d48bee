import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { type Instrument, TAG_TO_INSTRUMENT } from '@/data/users/contract/instruments';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { ImageInstrument } from '@/ui/pictures/ImageInstrument';

interface Props {
  tag: Instrument;
  isSelected: boolean;
  onPress: (tag: Instrument) => void;
  isDark?: boolean;
}

const BORDER = 2;

/** Rounded down to whole points, so that the third tile never wraps to the next row. */
const TILE_WIDTH = Math.floor((Width.Screen - 2 * Space.M - 2 * Space.XS) / 3);

/** Larger labels would break within words. */
const LARGEST_LABEL = 1.2;

export const SelectInstrument = memo(function SelectInstrument({ tag, isSelected, onPress, isDark }: Props) {
  const label = TAG_TO_INSTRUMENT[tag];
  const frame = isDark ? Colors.Paper : Colors.Carbon;
  return (
    <PlainPressable
      role="radio"
      aria-label={label}
      aria-checked={isSelected}
      onPress={() => onPress(tag)}
      style={[styles.tile, isSelected && { borderColor: frame }]}
    >
      <ImageInstrument tag={tag} width={TILE_WIDTH - 2 * (BORDER + Space.XS)} />
      <OKA.Text.Desc1
        center
        numberOfLines={2}
        maxFontSizeMultiplier={LARGEST_LABEL}
        color={isDark ? (isSelected ? 'Paper' : 'Gravity') : 'Carbon'}
      >
        {label}
      </OKA.Text.Desc1>
    </PlainPressable>
  );
});

const styles = StyleSheet.create({
  tile: {
    width: TILE_WIDTH,
    alignItems: 'center',
    gap: Space.XXS,
    padding: Space.XS,
    borderWidth: BORDER,
    borderColor: Colors.Transparent,
    borderRadius: Radius.M,
  },
});
