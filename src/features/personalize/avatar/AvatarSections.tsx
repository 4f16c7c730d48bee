/*
 * Lets the user move between the sections of a category and edit the open one. The parent holds
 * the edits: `getOptions` takes the open section's style and colour from them, the options list
 * shows these, and a choice goes back through `onChange` as just the fields that change. Showing a
 * section is tracked here, while the event of a pressed tab is handed to the parent.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { track } from '@/base/tracking/track';
import { type AvatarSection, isCanonicalOutfitSeparate } from '@/data/scenes/contract/avatarStyles';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { FINGER } from '@/theme/touchSizes';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { OKA } from '@/ui/OKA';
import { type AvatarCategory, type SectionId, sectionsForAvatarCategory } from './AvatarCategory';
import { AvatarSectionOptions } from './AvatarSectionOptions';
import { type AvatarEdits, choosePieceColor, chooseStyle } from './avatarEdits';

/**
 * The part of the edits that the options list needs. `section` can differ from the tab's id: the
 * tab `body` edits `skinTone`.
 */
interface Options {
  section: AvatarSection;
  styleId: string;
  colorId?: string;
  isColorSelectionDisabled?: boolean;
}

/**
 * The Record type makes the compiler ask for an entry here when a `SectionId` is added.
 */
const getOptions: Record<SectionId, (edits: AvatarEdits) => Options> = {
  outfit: ({ outfit, outfitColor }) => ({ section: 'outfit', styleId: outfit, colorId: outfitColor }),
  outfitTop: ({ outfitTop, outfitTopColor }) => ({
    section: 'outfitTop',
    styleId: outfitTop,
    colorId: outfitTopColor,
    isColorSelectionDisabled: !isCanonicalOutfitSeparate(outfitTop),
  }),
  // As with tops, the colours are disabled unless the piece is a canonical separate.
  outfitBottom: ({ outfitBottom, outfitBottomColor }) => ({
    section: 'outfitBottom',
    styleId: outfitBottom,
    colorId: outfitBottomColor,
    isColorSelectionDisabled: !isCanonicalOutfitSeparate(outfitBottom),
  }),
  outfitShoes: ({ outfitShoes, outfitShoesColor }) => ({
    section: 'outfitShoes',
    styleId: outfitShoes,
    colorId: outfitShoesColor,
  }),
  // There is no separate colour, since the skin tone is itself the style.
  body: ({ skinTone }) => ({ section: 'skinTone', styleId: skinTone }),
  hair: ({ hairStyle, hairColor }) => ({ section: 'hair', styleId: hairStyle, colorId: hairColor }),
  accessories: ({ accessory }) => ({ section: 'accessories', styleId: accessory }),
};

interface Props {
  category: AvatarCategory;
  sectionId: SectionId;
  onPressSection: (id: SectionId, event: string) => void;
  edits: AvatarEdits;
  onChange: (changes: Partial<AvatarEdits>) => void;
}

/**
 * The options list is keyed by `sectionId`, so changing the tab mounts a new one. It starts at the
 * top, and a sheet left open in a cell is gone.
 */
export function AvatarSections({ category, sectionId, onPressSection, edits, onChange }: Props) {
  const sections = sectionsForAvatarCategory(category);
  const { section, ...options } = getOptions[sectionId](edits);
  // Undefined when `sectionId` isn't in `category`; then no tab is active and no screen is
  // tracked, so the parent has to change both together.
  const screen = sections.find(({ id }) => id === sectionId)?.screen;
  // Depends on the event name alone, so editing within a section doesn't send it again.
  useEffect(() => {
    if (screen) track(screen);
  }, [screen]);

  // Hair colour is a plain field, while the colour of a top or bottom goes through
  // `choosePieceColor`. Other sections cause no change here.
  const chooseColor = (id: string) => {
    if (section === 'hair') onChange({ hairColor: id });
    else if (section === 'outfitTop' || section === 'outfitBottom') onChange(choosePieceColor(section, id));
  };
  return (
    <View style={styles.area}>
      <ScrollView
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        style={styles.bar}
        contentContainerStyle={styles.tabs}
      >
        {sections.map(({ id, title, event }) => (
          <SectionSelect
            key={id}
            title={title}
            isActive={id === sectionId}
            minWidth={(Width.Screen - 2 * Space.M) / sections.length}
            onPress={() => onPressSection(id, event)}
          />
        ))}
      </ScrollView>
      <AvatarSectionOptions
        key={sectionId}
        sectionId={section}
        {...options}
        setAvatarStyle={(id) => {
          // `getOptions` doesn't return 'body' as a section, so the check merely narrows the type
          // for the lookup in `chooseStyle`.
          if (section !== 'body') onChange(chooseStyle[section](id, edits));
        }}
        setAvatarColor={chooseColor}
      />
    </View>
  );
}

interface SectionSelectProps {
  title: string;
  isActive: boolean;
  /**
   * An equal share of the bar: for a screen 400 wide, an M of 16 and four sections, (400 - 32) / 4
   * = 92. As it is a minimum, a long title can widen its tab, and the bar then scrolls.
   */
  minWidth: number;
  onPress: () => void;
}

const SectionSelect = ({ title, isActive, minWidth, onPress }: SectionSelectProps) => (
  <PlainPressable
    role="tab"
    aria-selected={isActive}
    onPress={onPress}
    style={[styles.tab, { minWidth }, isActive && styles.active]}
  >
    <OKA.Text.H5 center color={isActive ? 'Paper' : 'Gravity'}>
      {title}
    </OKA.Text.H5>
  </PlainPressable>
);

/**
 * The `40` added to `Pebble` is a hexadecimal alpha of 64 / 255, about 25%, which works only while
 * that colour is a six-digit hex string.
 */
const styles = StyleSheet.create({
  area: { flex: 1 },
  bar: { flexGrow: 0, minHeight: FINGER },
  tabs: { paddingHorizontal: Space.M },
  tab: {
    justifyContent: 'center',
    paddingHorizontal: Space.XS,
    paddingVertical: Space.XS,
    borderBottomWidth: 1,
    borderBottomColor: `${Colors.Pebble}40`,
  },
  active: { borderBottomColor: Colors.Paper },
});
