import { type DimensionValue, StyleSheet, View } from 'react-native';
import type { IconName } from '@/theme/icons/ICON_SVG';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { LayoutBox } from '@/ui/layout/LayoutBox';
import { OKAButton } from '@/ui/OKAButton';
import { OKASpacer } from '@/ui/OKASpacer';
import { OKAText } from '@/ui/OKAText';
import { ImageSvg } from '@/ui/pictures/ImageSvg';

interface ListEmptyProps {
  title?: string;
  body?: string;
  icon?: IconName;
  isDark?: boolean;
  /** For grey backgrounds. */
  isOnPaper?: boolean;
  height?: DimensionValue;
  noPadding?: boolean;
  buttonText?: string;
  /** Shows the button. */
  onPress?: PressHandler;
}

export const ListEmpty = ({
  title,
  body,
  icon,
  isDark,
  isOnPaper,
  height = 'auto',
  noPadding,
  buttonText,
  onPress,
}: ListEmptyProps) => (
  <View style={[styles.area, { minHeight: height }]}>
    <LayoutBox center padding={noPadding ? 'None' : 'M'}>
      {icon && (
        <>
          <ImageSvg icon={icon} circle isLarge backgroundColor="Paper" />
          <OKASpacer.L />
        </>
      )}
      {title && (
        <OKAText.H4 center withMargin white={isDark}>
          {title}
        </OKAText.H4>
      )}
      {body && (
        <OKAText.Body2 center color={isDark ? 'Gravity' : isOnPaper ? 'Stone' : 'Pebble'}>
          {body}
        </OKAText.Body2>
      )}
      {onPress && (
        <>
          <OKASpacer.L />
          <OKAButton.Primary isSmall isDark={isDark} onPress={onPress} buttonStyle={styles.button}>
            {buttonText}
          </OKAButton.Primary>
        </>
      )}
      <OKASpacer.XXL />
    </LayoutBox>
  </View>
);

const styles = StyleSheet.create({
  area: { width: '100%', flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  button: { alignSelf: 'center' },
});
