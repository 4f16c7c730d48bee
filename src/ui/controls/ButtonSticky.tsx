import { View, type ViewStyle } from 'react-native';

import { LayoutBox } from '@/ui/layout/LayoutBox';
import { LayoutSpacer } from '@/ui/layout/LayoutSpacer';
import { OKAButton } from '@/ui/OKAButton';
import { OKAText } from '@/ui/OKAText';
import { SheetBaseGradient } from '@/ui/sheets/SheetBaseGradient';
import type { PressHandler } from './usePressGuard';

type Props = {
  buttonText?: string;
  onPress?: PressHandler;
  isInactive?: boolean;
  isSecondary?: boolean;
  isDark?: boolean;
  /** Takes up space below the scrolling content instead of floating over it. */
  isBelow?: boolean;
  /** Fades out the content that scrolls under the button. */
  hasGradient?: boolean;
  buttonTextSecondary?: string;
  onPressSecondary?: PressHandler;
  footer?: string;
  onPressFooter?: PressHandler;
};

const columnStyle: ViewStyle = {
  position: 'absolute',
  bottom: 0,
  left: 0,
  width: '100%',
  justifyContent: 'flex-end',
  alignItems: 'center',
};

const belowStyle: ViewStyle = { position: 'relative' };

export function ButtonSticky({
  buttonText,
  onPress,
  isInactive,
  isSecondary,
  isDark,
  isBelow,
  hasGradient,
  buttonTextSecondary,
  onPressSecondary,
  footer,
  onPressFooter,
}: Props) {
  const MainButton = isSecondary ? OKAButton.Secondary : OKAButton.Primary;
  return (
    <View pointerEvents="box-none" style={[columnStyle, isBelow && belowStyle]}>
      {hasGradient && <SheetBaseGradient isDark={isDark} />}
      <LayoutBox center full>
        <MainButton isDark={isDark} isInactive={isInactive} onPress={onPress}>
          {buttonText}
        </MainButton>
        {onPressSecondary && (
          <>
            <LayoutSpacer />
            <OKAText.H5 center color={isDark ? 'Gravity' : 'Pebble'} onPress={onPressSecondary}>
              {buttonTextSecondary}
            </OKAText.H5>
            <LayoutSpacer />
          </>
        )}
        {Boolean(footer) && (
          <>
            <LayoutSpacer size="XS" />
            <OKAText.Desc2 center color={isDark ? 'Gravity' : 'Pebble'} onPress={onPressFooter}>
              {footer}
            </OKAText.Desc2>
          </>
        )}
      </LayoutBox>
      <LayoutSpacer size="LL" />
    </View>
  );
}
