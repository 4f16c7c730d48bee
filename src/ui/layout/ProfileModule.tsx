import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space, type SpaceSize } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { TapArea } from '@/ui/controls/TapArea';
import { OKA } from '@/ui/OKA';

interface Props<Item> {
  title: string;
  body?: string;
  /** Space between the card and the edges of the screen. */
  padding?: SpaceSize;
  onPressAll?: () => void;
  /** Renders each item as a row, one below the other. */
  row?: boolean;
  listData: readonly Item[];
  itemCount?: number;
  renderItem: (item: Item) => ReactElement;
  /** Button text of an empty card. */
  buttonText?: string;
  onPressLabel?: () => void;
}

/** A card with the first few of a user's items, which leads to all of them. */
export function ProfileModule<Item>({
  title,
  body,
  padding = 'M',
  onPressAll,
  row,
  listData,
  itemCount = 3,
  renderItem,
  buttonText,
  onPressLabel,
}: Props<Item>) {
  const hasItems = listData.length > 0;
  return (
    // The whole card is pressable, but only its header is announced as the control.
    <TapArea onPress={onPressAll} style={[styles.card, { width: Width.Screen - 2 * Space[padding] }]}>
      <View style={styles.header}>
        <PlainPressable
          aria-label={[title, body].filter(Boolean).join(', ')}
          disabled={!onPressAll}
          onPress={onPressAll}
          style={styles.title}
        >
          <View style={styles.texts}>
            <OKA.Text.H4 maxFontSizeMultiplier={1.5}>{title}</OKA.Text.H4>
            {body ? <OKA.Text.Desc1 color="Pebble">{body}</OKA.Text.Desc1> : null}
          </View>
          {hasItems && <OKA.Text.Button3 color="Pebble">See all</OKA.Text.Button3>}
        </PlainPressable>
        {!hasItems && buttonText && (
          <OKA.Button.Secondary isSmall onPress={onPressLabel}>
            {buttonText}
          </OKA.Button.Secondary>
        )}
      </View>
      {hasItems && (
        <View style={row ? styles.column : styles.cells}>
          {listData.slice(0, itemCount).map(renderItem)}
          {listData.length === 2 && !row && <View style={styles.emptyCell} />}
        </View>
      )}
    </TapArea>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    gap: Space.M,
    padding: Space.M,
    borderRadius: Radius.L,
    backgroundColor: Colors.White,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: Space.S },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Space.S },
  texts: { flex: 1, gap: Space.XXXS },
  column: { gap: Space.XS },
  cells: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: Space.XS },
  emptyCell: { width: Width.ImageL },
});
