import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { type DimensionValue, StatusBar, StyleSheet } from 'react-native';

import { PAGE_HEIGHT, SHEET_HEIGHT, shareOfHeight } from '@/base/screen';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { ANIMATION_DURATION_MS, BaseSheet } from './BaseSheet';
import { SHEET_RADIUS, SheetContents, type SheetContentsProps } from './SheetContents';

export interface SheetModalHandle {
  present(): void;
  dismiss(): void;
}

export interface SheetModalProps extends Omit<SheetContentsProps, 'SheetHeaderComponent'> {
  sheetRef: Ref<SheetModalHandle>;
  /** Runs after the sheet has closed, whether by the user or by code. */
  onCloseSheet?: () => void;
  /** Extends the sheet to the top of the screen. */
  isFull?: boolean;
  /** As high as a sheet can be, with the button at the lower edge. */
  isTall?: boolean;
  /** Halves the height to leave room for the keyboard. */
  avoidKeyboard?: boolean;
  height?: DimensionValue;
  isSearch?: boolean;
  center?: boolean;
  /** Lets the content extend beyond the sheet. */
  isOverflow?: boolean;
}

/** A sheet opened and closed through `sheetRef`. Its content may contain a list. */
export function SheetModal({
  sheetRef,
  onCloseSheet,
  isFull,
  isTall,
  avoidKeyboard,
  height,
  isSearch,
  center,
  isOverflow,
  ...contents
}: SheetModalProps) {
  const { isDark, noPadding, title } = contents;
  const [isOpen, setOpen] = useState(false);
  useImperativeHandle(sheetRef, () => ({ present: () => setOpen(true), dismiss: () => setOpen(false) }), []);
  useClosed(isOpen, () => onCloseSheet?.());

  const most = isFull ? PAGE_HEIGHT : SHEET_HEIGHT;
  return (
    <BaseSheet
      visible={isOpen}
      onBack={() => setOpen(false)}
      isDark={isDark}
      backdropOpacity={isDark ? 0.9 : 0.4}
      style={[styles.panel, { maxHeight: most }, isOverflow && styles.overflow]}
      label={title}
    >
      <StatusBar hidden />
      <LayoutBox
        full
        shrink
        center={center}
        padding={noPadding ? 'None' : 'M'}
        paddingTop="S"
        paddingBottom={avoidKeyboard ? 'L' : 'XXL'}
        style={[
          !center && styles.fromTop,
          { maxHeight: most, height: isTall ? (avoidKeyboard ? shareOfHeight(0.5) : most) : height },
        ]}
      >
        <SheetContents
          {...contents}
          gapBelowTab={isSearch ? 'S' : 'XL'}
          buttonAbove={isTall ? (avoidKeyboard ? 'M' : 'XXXXL') : undefined}
        />
      </LayoutBox>
    </BaseSheet>
  );
}

/** Calls the latest `onClosed` after the closing animation. */
function useClosed(isOpen: boolean, onClosed: () => void) {
  const closed = useEffectEvent(onClosed);
  const wasOpen = useRef(isOpen);
  useEffect(() => {
    if (isOpen) wasOpen.current = true;
    if (isOpen || !wasOpen.current) return;
    const timer = setTimeout(() => {
      wasOpen.current = false;
      closed();
    }, ANIMATION_DURATION_MS);
    return () => clearTimeout(timer);
  }, [isOpen]);
}

const styles = StyleSheet.create({
  panel: {
    paddingBottom: 0,
    borderTopLeftRadius: SHEET_RADIUS,
    borderTopRightRadius: SHEET_RADIUS,
    overflow: 'hidden',
  },
  overflow: { overflow: 'visible' },
  fromTop: { justifyContent: 'flex-start' },
});
