import { memo, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { toggleDrawer } from '@/base/navigation/drawer';
import { track } from '@/base/tracking/track';
import { type ColorName, Colors } from '@/theme/Colors';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { getIconLabel } from '@/theme/icons/iconLabels';
import { Space } from '@/theme/Space';
import { FINGER, ICON_GAP } from '@/theme/touchSizes';
import { Width } from '@/theme/Width';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { OKA } from '@/ui/OKA';

interface Picture {
  imageUrl: string;
  accessibilityProps: Pick<ViewProps, 'accessibilityHint' | 'accessibilityLabel' | 'aria-label'>;
}

interface MainNavProps {
  title?: string;
  /** Shown right after the title. */
  titleIcon?: IconName;
  onPressTitleIcon?: PressHandler;
  /** Shown at the right end. */
  icon?: IconName;
  /** Adds a dot to `icon`, and is read out with its name. */
  mark?: string;
  onPress?: PressHandler;
  /** Shown to the left of `icon`. */
  iconSecondary?: IconName | Picture;
  markSecondary?: string;
  onPressSecondary?: PressHandler;
  backgroundColor?: ColorName;
  hasBlur?: boolean;
  children?: ReactNode;
}

const withMark = (icon: IconName, mark?: string) => [getIconLabel(icon), mark].filter(Boolean).join(', ');

function openDrawer() {
  toggleDrawer();
  track('Drawer Viewed');
}

/** The top bar of the tab screens. It covers the top of their content, which leaves room for it. */
export const MainNav = memo(function MainNav({
  title = '',
  titleIcon,
  onPressTitleIcon,
  icon,
  mark,
  onPress,
  iconSecondary,
  markSecondary,
  onPressSecondary,
  backgroundColor,
  hasBlur,
  children,
}: MainNavProps) {
  const { top } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const barStyle = {
    width,
    paddingTop: Math.max(top, Space.S) - Space.XXS,
    backgroundColor: backgroundColor ? Colors[backgroundColor] : 'rgba(243,241,241,0.8)',
  };
  return (
    <View style={[styles.bar, barStyle]}>
      {hasBlur && <OKA.Blur height={Space.XXXXL * 2} intensity={40} />}
      <View style={styles.row}>
        <OKA.Svg
          icon="Menu"
          onPress={openDrawer}
          aria-label="Settings drawer"
          accessibilityHint="Open the settings drawer"
        />
        <View style={styles.title}>
          <OKA.Text.H2 numberOfLines={2} maxFontSizeMultiplier={1.3} shrink>
            {title}
          </OKA.Text.H2>
          {titleIcon && <OKA.Svg icon={titleIcon} color="Gravity" onPress={onPressTitleIcon} />}
        </View>
        <View style={iconSecondary && styles.secondary}>
          {typeof iconSecondary === 'string' && (
            <OKA.Svg
              icon={iconSecondary}
              aria-label={withMark(iconSecondary, markSecondary)}
              onPress={onPressSecondary}
            />
          )}
          {typeof iconSecondary === 'object' && (
            <OKA.Image
              asset={{ uri: iconSecondary.imageUrl }}
              width={Width.ImageXXS}
              height={Width.ImageXXS}
              onPress={onPressSecondary}
              {...iconSecondary.accessibilityProps}
            />
          )}
          {markSecondary && <OKA.Dot style={styles.dot} />}
        </View>
        <View>
          {icon && <OKA.Svg icon={icon} aria-label={withMark(icon, mark)} onPress={onPress} />}
          {mark && <OKA.Dot style={styles.dot} />}
        </View>
        {children}
        <OKA.Space.M row />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    zIndex: 99,
    alignItems: 'center',
    justifyContent: 'center',
    paddingLeft: Space.M,
    overflow: 'hidden',
  },
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', minHeight: FINGER, gap: Space.XXS },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Space.XXS },
  secondary: { marginRight: ICON_GAP - Space.XXS },
  dot: { top: Space.XXXS, right: 0 },
});
