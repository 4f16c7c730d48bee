import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';

interface Props {
  id: string;
  hex: string;
  onSelect: (id: string) => void;
  isActive?: boolean;
  isDisabled?: boolean;
}

export const StyleColorSelect = ({ id, hex, onSelect, isActive = false, isDisabled = false }: Props) => (
  <PlainPressable
    role="radio"
    aria-label={getColorName(id)}
    aria-checked={isActive}
    disabled={isDisabled}
    onPress={() => {
      if (!isActive) onSelect(id);
    }}
    style={[styles.ring, isActive && !isDisabled && styles.active]}
  >
    <View style={[styles.disc, { backgroundColor: hex }, isDisabled && styles.disabled]} />
  </PlainPressable>
);

/** Names for screen readers, by colour id. */
const COLOR_NAMES: Readonly<Record<string, string>> = {
  Paper: 'White',
  CosmicHaze: 'Black',
  Nova: 'Violet',
  Starflower: 'Blue',
  UnnamedGold: 'Gold',
  Callisto: 'Pink',
  UnnamedBrown: 'Brown',
  Neptune: 'Navy',
  haircolor_01: 'Grey',
  haircolor_02: 'Black',
  haircolor_03: 'Dark brown',
  haircolor_04: 'Red',
  haircolor_05: 'Brown',
  haircolor_06: 'Blond',
};

const getColorName = (id: string): string => COLOR_NAMES[id] ?? id;

const SIDE = Space.XL + 14;

const styles = StyleSheet.create({
  ring: {
    flexShrink: 1,
    width: SIDE,
    aspectRatio: 1,
    borderRadius: SIDE / 2,
    borderWidth: 2,
    borderColor: Colors.DeepSpace,
  },
  active: { borderColor: Colors.Gravity },
  disc: { flex: 1, borderRadius: SIDE / 2, borderWidth: 4, borderColor: Colors.DeepSpace },
  disabled: { opacity: 0.4 },
});
