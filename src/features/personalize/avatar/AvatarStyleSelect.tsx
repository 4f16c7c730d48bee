/*
 * Renders the cells of the style grid as radio buttons, with a picture for a style or a symbol for
 * "None" in the same frame. The picture is chosen by section, style and colour, while the title
 * and the XP needed are looked up by style id. The parent decides which cell is selected, but each
 * style cell keeps its own flag for its sheet, so opening one leaves the others alone.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { DIM_WIDTH } from '@/base/screen';
import { ITEMS } from '@/data/progress/roomUpgrades';
import type { AvatarSection } from '@/data/scenes/contract/avatarStyles';
import { INVENTORY_MAP } from '@/data/shop/contract/INVENTORY_MAP';
import { useMe } from '@/data/users/MeContext';
import { EarnSheet } from '@/features/personalize/EarnSheet';
import { Colors } from '@/theme/Colors';
import { IMG_PERSONALIZE } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { capitalize } from '@/ui/texts/capitalize';

/**
 * Maps a section to the function that builds its picture address. `body` and `skinTone` share one,
 * as do tops, bottoms and shoes.
 */
const getPicture: Record<AvatarSection, (styleId: string, colorId: string) => string> = {
  hair: IMG_PERSONALIZE.hairstyleSelect,
  body: IMG_PERSONALIZE.bodySelect,
  skinTone: IMG_PERSONALIZE.bodySelect,
  outfit: IMG_PERSONALIZE.outfit,
  outfitTop: IMG_PERSONALIZE.outfitSeparate,
  outfitBottom: IMG_PERSONALIZE.outfitSeparate,
  outfitShoes: IMG_PERSONALIZE.outfitSeparate,
  accessories: IMG_PERSONALIZE.accessory,
};

/** For screen readers: "skintone_04" becomes "Skin tone 4", and "outfit_urbanite" "Urbanite outfit". */
function getStyleName(id: string): string {
  // "skintone_04" is first spaced to "skin tone_04", then split into "skin tone" and "04", and
  // `Number` drops the leading zero. A detail that isn't a number goes before the kind instead.
  // Without an underscore the detail is empty and `trim` removes the space left over; parts after
  // a second underscore are dropped.
  const [kind = '', detail = ''] = id.replace('skintone', 'skin tone').split('_');
  const isNumbered = /^\d+$/.test(detail);
  const name = isNumbered ? `${kind} ${Number(detail)}` : `${detail} ${kind}`.trim();
  // A title from the inventory wins; the name built from the id is only the fallback.
  return INVENTORY_MAP[id]?.title ?? capitalize(name);
}

interface Props {
  sectionId: AvatarSection;
  /**
   * The id without a locked suffix, because the picture, the name and the item are all looked up
   * with it.
   */
  styleId: string;
  colorId?: string;
  isSelected: boolean;
  onPress: () => void;
  locked?: boolean;
}

/** Pressing a locked style explains how to earn it. */
export function AvatarStyleSelect({
  sectionId,
  styleId,
  colorId = '',
  isSelected,
  onPress,
  locked = false,
}: Props) {
  const { xpCount } = useMe().me;
  const [isSheetOpen, setSheetOpen] = useState(false);
  const picture = getPicture[sectionId](styleId, colorId);
  // Undefined for a style that isn't among the items: the sheet then has no title, a goal of 0 and
  // therefore no bar, and the general text. For an item that needs 500 XP, a user with 620 reads
  // that another studio must be completed, and one with 300 reads the general text.
  const item = ITEMS.find(({ id }) => id === styleId);
  return (
    <>
      <AvatarStyleImageContainer
        label={getStyleName(styleId)}
        isSelected={isSelected}
        onPress={locked ? () => setSheetOpen(true) : onPress}
      >
        <OKA.Image asset={{ uri: picture }} width={WIDTH - 2} height={HEIGHT - 2} />
        {locked && (
          <OKA.Image
            asset={{ uri: IMG_PERSONALIZE.LockSimple }}
            width={Space.M}
            height={Space.M}
            containerStyle={styles.lock}
          />
        )}
      </AvatarStyleImageContainer>
      {locked && (
        <EarnSheet
          isOpen={isSheetOpen}
          onClose={() => setSheetOpen(false)}
          picture={picture}
          overline="Earn this item"
          title={item?.title}
          goalXp={item?.xpCount ?? 0}
          body={
            item && xpCount > item.xpCount
              ? "You've achieved the required XP to unlock. Complete another studio to redeem this reward."
              : 'Keep playing to unlock this item.'
          }
        />
      )}
    </>
  );
}

/**
 * Has no lock and no sheet, so a press goes straight to the parent.
 */
export const AvatarStyleSelectNotApplicable = ({
  isSelected,
  onPress,
}: {
  isSelected: boolean;
  onPress: () => void;
}) => (
  <AvatarStyleImageContainer label="None" isSelected={isSelected} onPress={onPress}>
    <OKA.Svg icon="Block" color="Paper" />
  </AvatarStyleImageContainer>
);

interface ContainerProps {
  label: string;
  isSelected: boolean;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The role is a radio button, so the state is given as `aria-checked`, and the label is needed
 * because the content is only a picture.
 */
const AvatarStyleImageContainer = ({ label, isSelected, onPress, children }: ContainerProps) => (
  <PlainPressable
    role="radio"
    aria-label={label}
    aria-checked={isSelected}
    onPress={onPress}
    style={[styles.cell, isSelected && styles.selected]}
  >
    {children}
  </PlainPressable>
);

/** Rounded down, because a fraction of a pixel could push the third cell into the next row. */
const WIDTH = Math.floor((DIM_WIDTH - 2 * Space.M - 2 * Space.XS) / 3);
/**
 * Pictures are made 2 smaller than the cell in both directions, which leaves room for its border
 * of 1 on each side. Changing the border width means changing that too.
 */
const HEIGHT = Math.round(DIM_WIDTH / 3 + Space.L);

/**
 * `WIDTH` counts on the M padding and XS gaps that `AvatarSectionOptions` gives the grid. With a
 * screen of 400, an M of 16 and an XS of 12, (400 - 32 - 24) / 3 is 114.67, so cells are 114 wide
 * and three of them with their gaps take 366 of the 368 available.
 */
const styles = StyleSheet.create({
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    width: WIDTH,
    height: HEIGHT,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: Colors.Galactic,
    borderRadius: Radius.S,
    backgroundColor: Colors.Cosmic,
  },
  selected: { borderColor: Colors.Paper },
  lock: { position: 'absolute', right: Space.XXS, bottom: Space.XXS },
});
