import { StyleSheet, View } from 'react-native';
import { TEXTURE } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';

interface Props {
  id: string;
  /** For screen readers. */
  name: string;
  /** Selects the theme's pictures, which are numbered from 1 to 5. */
  index: number;
  /** Empty if none is selected. */
  selectedId: string;
  onSelect: (id: string) => void;
}

const RING = 66;
const GAP = 5;
const SWATCH = RING - 2 * GAP;

/** Pressing the selected theme deselects it. */
export function ThemeSelect({ id, name, index, selectedId, onSelect }: Props) {
  const isSelected = id === selectedId;
  return (
    <PlainPressable
      role="radio"
      aria-checked={isSelected}
      aria-label={name}
      onPress={() => onSelect(isSelected ? '' : id)}
      style={styles.area}
    >
      {isSelected && (
        <View style={styles.ring}>
          <OKA.Image asset={{ uri: TEXTURE.selectedThemeBorder(index) }} width={RING} height={RING} />
        </View>
      )}
      <OKA.Image
        cover
        asset={{ uri: TEXTURE.themeSelectOption(index) }}
        width={SWATCH}
        height={SWATCH}
        borderRadius={Radius.Round}
      />
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  area: { width: RING, height: RING, padding: GAP },
  ring: { position: 'absolute', top: 0, left: 0 },
});
