import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { DIM_WIDTH, FILTER_HEIGHT } from '@/base/screen';
import { Colors, GradientColors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';
import { RadialGradientBorder } from '@/ui/pictures/RadialGradientBorder';
import { capitalize } from '@/ui/texts/capitalize';
import { PlainPressable } from './PlainPressable';

interface SegControlProps<Page extends string> {
  pages: readonly Page[];
  page: Page;
  setPage: (page: Page) => void;
  /** In the order of `pages`; defaults to their keys. */
  labels?: readonly string[];
  /** Draws a colourful ring around the page "performance". */
  isGradient?: boolean;
  isDark?: boolean;
  /** Shows a dot beside each of these pages while it isn't selected. */
  indicators?: readonly boolean[];
  /** Width of the whole control; defaults to a page within its margins. */
  width?: number;
}

const INSET = 3;
const RING = 2;

/** Two or three tabs with a pill that slides to the selected one. */
export function SegControl<Page extends string>({
  pages,
  page,
  setPage,
  labels,
  isGradient,
  isDark,
  indicators,
  width: fullWidth = DIM_WIDTH - 2 * Space.M,
}: SegControlProps<Page>) {
  const width = fullWidth / pages.length;
  const step = pages.length === 3 ? width : width - 2 * INSET;
  const selected = pages.indexOf(page);
  const position = useSharedValue(0);
  useEffect(() => {
    position.value = withTiming(selected, { duration: 300 });
  }, [selected, position]);

  const ring = isGradient ? RING : 0;
  const pillStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: INSET - ring + position.value * step }],
  }));
  const background = Colors[isDark ? 'Galactic' : 'Paper'];
  const pill = (
    <View style={[styles.pill, { width, backgroundColor: Colors[isDark ? 'Carbon' : 'White'] }]} />
  );

  return (
    <View style={[styles.row, { backgroundColor: background }]} role="tablist">
      <Animated.View style={[styles.slider, { top: INSET - ring }, pillStyle]} pointerEvents="none">
        {isGradient ? (
          <RadialGradientBorder
            colors={page === 'performance' ? GradientColors.Performance : [background, background]}
            strokeWidth={RING}
            borderRadius={Radius.L}
          >
            {pill}
          </RadialGradientBorder>
        ) : (
          pill
        )}
      </Animated.View>
      {pages.map((key, index) => {
        const isSelected = key === page;
        return (
          <PlainPressable
            key={key}
            role="tab"
            aria-selected={isSelected}
            onPress={() => setPage(key)}
            style={styles.segment}
          >
            <OKAText.Desc1 bold={isSelected} color={getLabelColor(isSelected, isDark)}>
              {labels?.[index] ?? capitalize(key)}
            </OKAText.Desc1>
            {indicators?.[index] && !isSelected && (
              <>
                <OKASpacer.XXS row />
                <View style={styles.dot} />
              </>
            )}
          </PlainPressable>
        );
      })}
    </View>
  );
}

function getLabelColor(isSelected: boolean, isDark?: boolean) {
  if (isDark) return isSelected ? 'Paper' : 'Gravity';
  return isSelected ? 'Carbon' : 'Stone';
}

const styles = StyleSheet.create({
  row: {
    zIndex: 1, // so that the page below doesn't cover the touch areas
    flexDirection: 'row',
    alignSelf: 'stretch',
    height: FILTER_HEIGHT,
    borderRadius: Radius.L,
  },
  slider: { position: 'absolute', left: 0 },
  pill: { height: FILTER_HEIGHT - 2 * INSET, borderRadius: Radius.L },
  segment: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.L,
  },
  dot: { width: Space.XS, height: Space.XS, borderRadius: Radius.M, backgroundColor: Colors.Ocean },
});
