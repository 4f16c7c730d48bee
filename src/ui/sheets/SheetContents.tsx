import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Space, type SpaceSize } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { OKAButton } from '@/ui/OKAButton';
import { OKASpacer } from '@/ui/OKASpacer';
import { SheetBaseGradient } from './SheetBaseGradient';
import { SheetBaseHeading, type SheetBaseHeadingProps } from './SheetBaseHeading';
import { SheetBaseTab } from './SheetBaseTab';

export const SHEET_RADIUS = 32;

/** What `SheetBase` and `SheetModal` have in common, from the handle down to the button. */
export interface SheetContentsProps extends Omit<SheetBaseHeadingProps, 'hasPadding'> {
  children?: ReactNode;
  SheetHeaderComponent?: ReactNode;
  hideTab?: boolean;
  noPadding?: boolean;
  /** Fades the content out above the lower edge. */
  hasGradient?: boolean;
  /** Shows the primary button. */
  onPress?: () => unknown;
  buttonText?: string;
  isInactive?: boolean;
}

interface Placement {
  gapBelowTab: SpaceSize;
  /** Distance of the button from the lower edge; without it, the button follows the content. */
  buttonAbove?: SpaceSize;
  isCentered?: boolean;
}

export function SheetContents({
  children,
  SheetHeaderComponent,
  hideTab,
  noPadding,
  hasGradient,
  onPress,
  buttonText,
  isInactive,
  isDark,
  gapBelowTab,
  buttonAbove,
  isCentered,
  ...heading
}: SheetContentsProps & Placement) {
  const button = onPress && (
    <OKAButton.Primary isDark={isDark} isInactive={isInactive} onPress={onPress}>
      {buttonText}
    </OKAButton.Primary>
  );
  return (
    <>
      {!hideTab && (
        <>
          <SheetBaseTab isDark={isDark} />
          <OKASpacer.M size={gapBelowTab} />
        </>
      )}
      {SheetHeaderComponent}
      {heading.title ? <SheetBaseHeading {...heading} isDark={isDark} hasPadding={noPadding} /> : null}
      {isCentered && button ? (
        <ScrollView
          showsVerticalScrollIndicator={false}
          style={styles.scroll}
          contentContainerStyle={styles.centered}
        >
          {children}
        </ScrollView>
      ) : (
        children
      )}
      {hasGradient && <SheetBaseGradient isDark={isDark} />}
      {button &&
        (buttonAbove ? (
          <View style={[styles.pinned, { bottom: Space[buttonAbove] }]}>{button}</View>
        ) : (
          <>
            <OKASpacer.M />
            {button}
          </>
        ))}
    </>
  );
}

const styles = StyleSheet.create({
  // Enlarged text scrolls, so that the button stays visible.
  scroll: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  centered: { alignItems: 'center' },
  pinned: { position: 'absolute', left: 0, width: Width.Screen, paddingHorizontal: Space.M },
});
