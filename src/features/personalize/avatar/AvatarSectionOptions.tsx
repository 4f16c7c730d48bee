/*
 * Lists what can be picked in one section of the avatar editor: colours, styles, "None" where that
 * is possible, and a special edition below the grid. The styles on offer depend on the outfits in
 * the user's inventory. The current ids come in as props and a choice leaves through one of the
 * two setters, so the marked option follows the parent's state.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AVATAR_COLORS, type AvatarSection } from '@/data/scenes/contract/avatarStyles';
import { isOutfitType } from '@/data/shop/contract/items';
import { useInventoryItemTypes } from '@/features/personalize/public/ownedItems';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { AvatarStyleSelect, AvatarStyleSelectNotApplicable } from './AvatarStyleSelect';
import { getSectionStyles, isSpecialEdition } from './getSectionStyles';
import { StyleColorSelect } from './StyleColorSelect';

/**
 * The id that is set when "None" is pressed in the hair section.
 */
const NO_HAIR = 'hairstyle_00';
/** Suffix of styles that are shown but can't be worn yet. */
const LOCKED = '-locked';
/**
 * The special edition is pictured in this colour, whatever `colorId` is selected.
 */
const SPECIAL_COLOR = 'haircolor_09';

interface Props {
  sectionId: AvatarSection;
  styleId: string;
  /**
   * Either the id or the hex value of a colour; a swatch is marked when one of them matches.
   */
  colorId?: string;
  setAvatarStyle: (id: string) => void;
  setAvatarColor: (id: string) => void;
  isColorSelectionDisabled?: boolean;
}

export function AvatarSectionOptions({
  sectionId,
  styleId,
  colorId,
  setAvatarStyle,
  setAvatarColor,
  isColorSelectionDisabled = false,
}: Props) {
  const { styles: offered, specialEdition } = getSectionStyles(sectionId, useInventoryOutfits());
  const { bottom } = useSafeAreaInsets();
  // A special edition has no choice of colour, and the empty list hides the whole colour row.
  const colors = isSpecialEdition(styleId) ? [] : AVATAR_COLORS[sectionId];
  // Only hair and accessories can be left off. For the other sections this stays undefined, and no
  // "None" cell is rendered.
  const none = sectionId === 'hair' ? NO_HAIR : sectionId === 'accessories' ? '' : undefined;
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + Space.XXL }]}
    >
      {colors.length > 0 && (
        <View role="radiogroup" aria-label="Color" style={styles.colors}>
          {colors.map(({ id, hex }) => (
            <StyleColorSelect
              key={id}
              id={id}
              hex={hex}
              isActive={colorId === id || colorId === hex}
              isDisabled={isColorSelectionDisabled}
              onSelect={setAvatarColor}
            />
          ))}
        </View>
      )}
      <View role="radiogroup" aria-label="Style" style={styles.grid}>
        {none !== undefined && (
          <AvatarStyleSelectNotApplicable
            isSelected={styleId === '' || styleId === none}
            onPress={() => setAvatarStyle(none)}
          />
        )}
        {offered.map((id) => {
          // The offered id "outfit_urbanite-locked" becomes "outfit_urbanite"; the two differ, so
          // the cell is locked. Picture, name and selection use the short id. The press handler
          // holds the full one, but a locked cell opens its sheet instead of calling it, so the
          // suffix doesn't reach the parent.
          const style = id.replace(LOCKED, '');
          return (
            <AvatarStyleSelect
              key={id}
              sectionId={sectionId}
              styleId={style}
              colorId={colorId}
              isSelected={style === styleId}
              locked={style !== id}
              onPress={() => setAvatarStyle(id)}
            />
          );
        })}
      </View>
      {specialEdition && (
        <>
          <OKA.Text.Overline white>Special Edition</OKA.Text.Overline>
          <AvatarStyleSelect
            sectionId={sectionId}
            styleId={specialEdition}
            colorId={SPECIAL_COLOR}
            isSelected={specialEdition === styleId}
            onPress={() => setAvatarStyle(specialEdition)}
          />
        </>
      )}
    </ScrollView>
  );
}

/**
 * Filtering builds a new array on each render, so the result would be unsuitable as an effect
 * dependency.
 */
const useInventoryOutfits = (): string[] => useInventoryItemTypes().filter(isOutfitType);

const styles = StyleSheet.create({
  content: { paddingHorizontal: Space.M, paddingTop: Space.S, gap: Space.S },
  colors: { flexDirection: 'row', justifyContent: 'center', gap: Space.XXS },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: Space.XS },
});
