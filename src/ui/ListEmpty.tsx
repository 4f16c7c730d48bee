/*
 * Centres an optional icon, title, text and button in the space of an empty list. Each part brings
 * its own spacing, so a missing one leaves no gap. The spacer at the end is always there and lifts
 * the visible content a little above the middle.
 */
import { type DimensionValue, StyleSheet, View } from 'react-native';

import { ImageSvg } from './ImageSvg';
import type { IconName } from './icons/ICON_SVG';
import { LayoutBox } from './LayoutBox';
import { OKAButton } from './OKAButton';
import { OKASpacer } from './OKASpacer';
import { OKAText } from './OKAText';
import type { PressHandler } from './usePressGuard';

interface ListEmptyProps {
  title?: string;
  body?: string;
  icon?: IconName;
  /**
   * Affects the title and the button; the body and the icon's background keep their colours.
   */
  isDark?: boolean;
  /**
   * With the default "auto" the area takes its content's height and grows into free space of its
   * parent.
   */
  height?: DimensionValue;
  noPadding?: boolean;
  /**
   * Shown only together with `onPress`; alone it has no effect.
   */
  buttonText?: string;
  /** Adds the button. */
  onPress?: PressHandler;
}

/** What a list shows when it holds nothing. */
export const ListEmpty = ({
  title,
  body,
  icon,
  isDark,
  height = 'auto',
  noPadding,
  buttonText,
  onPress,
}: ListEmptyProps) => (
  <View style={[styles.area, { height }]}>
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
        <OKAText.Body2 center color="Pebble">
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

/**
 * The button centres itself, whatever alignment its parent sets.
 */
const styles = StyleSheet.create({
  area: { width: '100%', flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  button: { alignSelf: 'center' },
});
