import { type ReactElement, type ReactNode, useDeferredValue } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Space, type SpaceSize } from '@/theme/Space';
import { Width } from '@/theme/Width';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { LayoutLoading } from '@/ui/layout/LayoutLoading';
import { ReadFailed } from '@/ui/layout/ReadFailed';
import { useEndOfEmptyList } from './useEndOfEmptyList';

interface Props<Item> {
  data: readonly Item[];
  keyExtractor: (item: Item) => string;
  renderItem: (entry: { item: Item }) => ReactElement;
  isEnded: boolean;
  onEndReached?: () => void;
  /** Given when a read has failed: the error and "Retry" replace the cards, or follow those already shown. */
  onRetry?: PressHandler;
  gap?: SpaceSize;
  /** Number of cards visible at once on a phone. */
  inSight?: number;
  /** The usual height of the cards. The loading row is as high, so that what follows it doesn't move. */
  usualHeight?: number;
  /** Always shown at the end. */
  children?: ReactNode;
}

/** A horizontal list of cards, all as high as the highest. Loads more as the end comes near. */
export function CardRow<Item>({
  data,
  keyExtractor,
  renderItem,
  isEnded,
  onEndReached,
  onRetry,
  gap = 'None',
  inSight = 5,
  usualHeight = Space.XXXXXL,
  children,
}: Props<Item>) {
  // Off-screen cards render later, so that they don't delay the page.
  const isWhole = useDeferredValue(data.length > 0, false) || data.length <= inSight;
  useEndOfEmptyList({ data, onEndReached }, isEnded || Boolean(onRetry));
  if (data.length === 0 && onRetry) return <ReadFailed onRetry={onRetry} />;
  if (data.length === 0 && !isEnded) {
    return (
      <View style={{ height: usualHeight }}>
        <LayoutLoading />
      </View>
    );
  }
  const readOn = (ahead: number) => {
    if (isWhole && ahead < Width.Screen) onEndReached?.();
  };
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={100}
      onContentSizeChange={(width) => readOn(width - Width.Screen)}
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement, contentSize } }) =>
        readOn(contentSize.width - contentOffset.x - layoutMeasurement.width)
      }
      style={styles.row}
      contentContainerStyle={[styles.cards, { gap: Space[gap] }]}
    >
      {(isWhole ? data : data.slice(0, inSight)).map((item) => (
        <View key={keyExtractor(item)}>{renderItem({ item })}</View>
      ))}
      {onRetry && (
        <View style={styles.failed}>
          <ReadFailed onRetry={onRetry} />
        </View>
      )}
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  cards: { paddingHorizontal: Space.M },
  failed: { width: 0.75 * Width.Screen, justifyContent: 'center' },
});
