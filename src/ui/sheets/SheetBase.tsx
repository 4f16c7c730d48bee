import { useEffect, useRef } from 'react';
import { StatusBar, StyleSheet } from 'react-native';

import { SHEET_HEIGHT, shareOfHeight } from '@/base/screen';
import { dismissKeyboard } from '@/platform/keyboard/dismissKeyboard';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { BaseSheet, type BaseSheetProps } from './BaseSheet';
import { SHEET_RADIUS, SheetContents, type SheetContentsProps } from './SheetContents';

export interface SheetBaseProps
  extends Omit<BaseSheetProps, 'visible' | 'onBack' | 'animationDurationMS'>,
    Omit<SheetContentsProps, 'icon'> {
  modalVisible?: boolean;
  /** Called with false when the user closes the sheet. */
  setModalVisible: (isVisible: boolean) => void;
  /** As high as a sheet can be, with the button at the lower edge. */
  isTall?: boolean;
  /** Any truthy value makes the sheet two thirds of the screen high. */
  height?: unknown;
  noPaddingTop?: boolean;
  isSearch?: boolean;
  center?: boolean;
  /** Lets the content extend beyond the sheet. */
  isOverflow?: boolean;
  onPressBackground?: () => void;
}

/** The standard sheet, controlled by a flag; see `SheetModal` for one controlled by a handle. */
export function SheetBase({
  modalVisible = false,
  setModalVisible,
  isTall,
  height,
  noPaddingTop,
  isSearch,
  center,
  isOverflow,
  onPressBackground,
  style,
  isDisableSwipe,
  isDisableBackdrop,
  isDisableDrag,
  label,
  ...contents
}: SheetBaseProps) {
  const { isDark, noPadding, title } = contents;
  useKeyboardDismissal(modalVisible);

  return (
    <BaseSheet
      visible={modalVisible}
      onBack={() => setModalVisible(false)}
      isDark={isDark}
      isDisableSwipe={isDisableSwipe}
      isDisableBackdrop={isDisableBackdrop}
      isDisableDrag={isDisableDrag}
      style={[styles.panel, isOverflow && styles.overflow, style]}
      label={label ?? title}
    >
      <StatusBar hidden />
      <LayoutBox
        full
        shrink
        center={center}
        padding={noPadding ? 'None' : isSearch ? 'M' : 'L'}
        paddingTop="S"
        onPress={onPressBackground}
        {...(onPressBackground && background)}
        style={[
          styles.box,
          !center && styles.fromTop,
          { height: isTall ? SHEET_HEIGHT : height ? shareOfHeight(0.65) : undefined },
        ]}
      >
        <SheetContents
          {...contents}
          gapBelowTab={isSearch || noPaddingTop ? 'S' : 'XL'}
          buttonAbove={isTall ? 'XXL' : undefined}
          isCentered={center}
        />
      </LayoutBox>
    </BaseSheet>
  );
}

/** Screen readers and keyboard focus skip it. */
const background = { role: 'none', accessible: false, tabIndex: -1 } as const;

/** Hides the keyboard when the sheet closes, whatever closed it. */
function useKeyboardDismissal(isVisible: boolean) {
  const wasVisible = useRef(isVisible);
  useEffect(() => {
    if (wasVisible.current && !isVisible) dismissKeyboard();
    wasVisible.current = isVisible;
  }, [isVisible]);
}

const styles = StyleSheet.create({
  panel: {
    maxHeight: SHEET_HEIGHT,
    borderTopLeftRadius: SHEET_RADIUS,
    borderTopRightRadius: SHEET_RADIUS,
    overflow: 'hidden',
  },
  overflow: { overflow: 'visible' },
  box: { maxHeight: SHEET_HEIGHT },
  fromTop: { justifyContent: 'flex-start' },
});
