import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/theme/Colors';
import { Space } from '@/theme/Space';
import { FINGER } from '@/theme/touchSizes';
import { Width } from '@/theme/Width';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { LayoutBlur } from '@/ui/layout/LayoutBlur';
import { LayoutFlex } from '@/ui/layout/LayoutFlex';
import { OKAText } from '@/ui/OKAText';
import { ImageSvg } from '@/ui/pictures/ImageSvg';

interface SheetBaseStickyHeaderProps {
  title?: string;
  body?: string;
  isDark?: boolean;
  /** Without it there is no control on the left. */
  onCancel?: () => void;
  /** Shows a cross on the left and nothing on the right. */
  hasCancel?: boolean;
  buttonText?: string;
  onPress?: PressHandler;
  isInactive?: boolean;
}

/** The top row of the editor screens, with cancel on the left and save on the right. */
export function SheetBaseStickyHeader({
  title,
  body,
  isDark,
  onCancel,
  hasCancel,
  buttonText,
  onPress,
  isInactive,
}: SheetBaseStickyHeaderProps) {
  const insets = useSafeAreaInsets();
  const color = isDark ? 'Paper' : 'Carbon';
  const hasText = Boolean(buttonText) && !hasCancel;

  return (
    <View style={[styles.header, { paddingTop: insets.top }, !isDark && styles.light]}>
      {!isDark && <LayoutBlur />}
      <View style={styles.row}>
        {onCancel &&
          (hasText ? (
            <View style={styles.action}>
              <OKAText.Button3 color={color} onPress={onCancel}>
                Cancel
              </OKAText.Button3>
            </View>
          ) : (
            <ImageSvg icon="X" color={color} onPress={onCancel} />
          ))}
        <LayoutFlex align shrink style={styles.title}>
          <OKAText.H4 role={title ? 'heading' : undefined} center noLineHeight white={isDark}>
            {title}
          </OKAText.H4>
          {body ? (
            <OKAText.Desc2 center color={isDark ? 'Gravity' : 'Pebble'}>
              {body}
            </OKAText.Desc2>
          ) : null}
        </LayoutFlex>
        {hasText ? (
          <View style={styles.action}>
            <OKAText.Button3
              color={color}
              isDisabled={isInactive}
              style={isInactive && styles.dim}
              onPress={onPress}
            >
              {buttonText}
            </OKAText.Button3>
          </View>
        ) : (
          <ImageSvg icon="X" color="Transparent" padding="XXS" />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { width: Width.Screen, paddingHorizontal: Space.M },
  light: { backgroundColor: Colors.Translucent },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Space.XS,
    minHeight: FINGER,
  },
  action: { paddingVertical: Space.M },
  title: { alignSelf: 'center', paddingVertical: Space.XS },
  dim: { opacity: 0.5 },
});
