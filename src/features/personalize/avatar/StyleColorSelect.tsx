import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { getColorName } from './getColorName';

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
