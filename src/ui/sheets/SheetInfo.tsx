/*
 * Shows a message sheet with up to three stacked buttons and a footer, all in one scroll view
 * below the heading that `SheetBase` draws. A button appears only if its handler is given:
 * secondary on top, then primary, then negative. The handlers are passed on as they are, and none
 * of them closes the sheet by itself. While `isLoading` is set, the buttons are disabled and
 * swiping is off.
 */
import type { ReactElement } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { DIM_WIDTH } from '@/base/screen';
import { Space } from '@/theme/Space';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { LayoutFlex } from '@/ui/layout/LayoutFlex';
import { OKAButton } from '@/ui/OKAButton';
import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';
import { SheetBase, type SheetBaseProps } from './SheetBase';

interface SheetInfoProps
  extends Pick<
    SheetBaseProps,
    | 'modalVisible'
    | 'setModalVisible'
    | 'isDark'
    | 'title'
    | 'overline'
    | 'body'
    | 'numberOfLines'
    | 'center'
    | 'SheetHeaderComponent'
    | 'children'
    | 'isDisableSwipe'
    | 'isDisableBackdrop'
  > {
  /**
   * The caller has to call `setModalVisible(false)` in this handler if a press should close the
   * sheet; the same goes for the other handlers.
   */
  onPress?: PressHandler;
  /**
   * Falls back to 'Got it', as does the secondary text, so a sheet with both buttons needs at
   * least one text to tell them apart.
   */
  buttonText?: string;
  labelIcon?: ReactElement;
  onPressSecondary?: PressHandler;
  buttonTextSecondary?: string;
  onPressNegative?: PressHandler;
  buttonTextNegative?: string;
  footer?: string;
  onPressFooter?: PressHandler;
  /** Keeps the sheet open and disables its buttons. */
  isLoading?: boolean;
}

export function SheetInfo({
  children,
  onPress,
  buttonText,
  labelIcon,
  onPressSecondary,
  buttonTextSecondary,
  onPressNegative,
  buttonTextNegative,
  footer,
  onPressFooter,
  isLoading = false,
  isDisableSwipe,
  ...base
}: SheetInfoProps) {
  // Spread into all three buttons, so that they share the theme and are disabled together.
  const button = { isDark: base.isDark, disabled: isLoading };
  return (
    <SheetBase {...base} isDisableSwipe={isDisableSwipe || isLoading}>
      <ScrollView style={styles.scroll} showsVerticalScrollIndicator={false}>
        {children}
        {onPressSecondary && (
          <>
            <OKAButton.Secondary {...button} onPress={onPressSecondary}>
              {buttonTextSecondary || 'Got it'}
            </OKAButton.Secondary>
            <OKASpacer.XS />
          </>
        )}
        {onPress && (
          <OKAButton.Primary {...button} icon={labelIcon} onPress={onPress}>
            {buttonText || 'Got it'}
          </OKAButton.Primary>
        )}
        {onPressNegative && (
          <>
            <OKASpacer.XS />
            <OKAButton.Secondary {...button} isError onPress={onPressNegative}>
              {buttonTextNegative || 'Cancel'}
            </OKAButton.Secondary>
          </>
        )}
        {footer ? (
          <>
            <OKASpacer.S />
            <LayoutFlex align>
              <OKAText.Desc2 center color={base.isDark ? 'Gravity' : 'Pebble'} onPress={onPressFooter}>
                {footer}
              </OKAText.Desc2>
            </LayoutFlex>
          </>
        ) : null}
      </ScrollView>
    </SheetBase>
  );
}

/**
 * The fixed width is the screen less an `L` space on either side. Without growing, the scroll view
 * is only as high as its content; being able to shrink, it scrolls when the sheet has less room
 * than that.
 */
const styles = StyleSheet.create({
  scroll: { width: DIM_WIDTH - 2 * Space.L, flexGrow: 0, flexShrink: 1 },
});
