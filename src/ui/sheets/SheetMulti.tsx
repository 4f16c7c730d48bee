/*
 * Shows a long list in a tall `SheetModal`, with optional children above the rows and an optional
 * button over them. Opening and closing go through `sheetRef`, which is passed on with the other
 * sheet props, while the list props go to `FlashList`.
 */
import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { shareOfHeight } from '@/base/screen';
import { useReadingOrder } from '@/platform/readingOrder/useReadingOrder';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKASpacer } from '@/ui/OKASpacer';
import { SheetModal, type SheetModalProps } from './SheetModal';

interface SheetMultiProps<Item>
  extends Pick<
      SheetModalProps,
      | 'sheetRef'
      | 'isDark'
      | 'title'
      | 'body'
      | 'isSearch'
      | 'onPress'
      | 'buttonText'
      | 'isInactive'
      | 'onPressLabel'
      | 'buttonTextLabel'
      | 'children'
    >,
    Pick<
      FlashListProps<Item>,
      'renderItem' | 'onEndReached' | 'ListEmptyComponent' | 'ListFooterComponent' | 'ItemSeparatorComponent'
    > {
  /**
   * Rows are keyed by position, not by item: an item inserted at the front takes over the key
   * `index-0` from the former first item, and any state held inside a row stays with the position.
   */
  listData: Item[];
}

export const SheetMulti = <Item,>({
  children,
  listData,
  renderItem,
  onEndReached,
  ListEmptyComponent,
  ListFooterComponent,
  ItemSeparatorComponent,
  ...sheet
}: SheetMultiProps<Item>) => {
  const list = useRef<FlashListRef<Item>>(null);
  // Needs the same ref as the list and runs on its layout commits, because `FlashList` recycles
  // row views and their order can differ from the order on screen.
  const sortRows = useReadingOrder(list, false);
  return (
    <SheetModal {...sheet} isTall hasGradient>
      {children}
      <View style={styles.list}>
        <FlashList
          ref={list}
          onCommitLayoutEffect={sortRows}
          data={listData}
          renderItem={renderItem}
          keyExtractor={(_, index) => `index-${index}`}
          onEndReached={onEndReached}
          onEndReachedThreshold={0.5}
          showsVerticalScrollIndicator={false}
          ListHeaderComponent={OKASpacer.M}
          ListEmptyComponent={ListEmptyComponent}
          ListFooterComponent={ListFooterComponent}
          ItemSeparatorComponent={ItemSeparatorComponent}
          contentContainerStyle={sheet.onPress && styles.aboveButton}
        />
      </View>
    </SheetModal>
  );
};

/**
 * The list width leaves out the `M` padding that `SheetModal` puts on both sides. In a tall sheet
 * the button is pinned over the content, hence the extra padding below the rows whenever `onPress`
 * is set.
 */
const styles = StyleSheet.create({
  list: { flexShrink: 1, height: shareOfHeight(1, -3 * Space.XXL), width: Width.Screen - 2 * Space.M },
  /** Lets the last rows scroll clear of the button. */
  aboveButton: { paddingBottom: Space.XXXXXL },
});
