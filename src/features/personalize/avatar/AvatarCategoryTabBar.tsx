/*
 * Draws the avatar categories as a column of picture tabs and reports the one pressed. It keeps no
 * state, so the highlight moves only when the parent passes a new `selected`.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { IMG_AVATAR_CUSTOMIZATION } from '@/theme/IMG_AVATAR_CUSTOMIZATION';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { AvatarCategory } from './AvatarCategory';

interface Props {
  selected: AvatarCategory;
  onSelect: (category: AvatarCategory) => void;
}

/**
 * Each category string serves as React key, spoken label and key of the picture, so a new category
 * also needs a picture under the same name.
 */
export const AvatarCategoryTabBar = ({ selected, onSelect }: Props) => (
  <View role="tablist" style={styles.column}>
    {Object.values(AvatarCategory).map((category) => (
      <PlainPressable
        key={category}
        role="tab"
        aria-label={category}
        aria-selected={category === selected}
        onPress={() => onSelect(category)}
        style={[styles.tab, category === selected && styles.selected]}
      >
        <OKA.Image
          asset={{ uri: IMG_AVATAR_CUSTOMIZATION[category] }}
          width={Width.ImageXXS}
          height={Width.ImageXXS}
        />
      </PlainPressable>
    ))}
  </View>
);

/**
 * Unselected tabs have a border in their background colour, so selecting one recolours the border
 * without changing the size of the tab.
 */
const styles = StyleSheet.create({
  column: { gap: Space.S, paddingLeft: Space.M },
  tab: {
    padding: Space.XXS,
    borderWidth: 1,
    borderColor: Colors.Cosmic,
    borderRadius: Radius.S,
    backgroundColor: Colors.Cosmic,
  },
  selected: { borderColor: Colors.White },
});
