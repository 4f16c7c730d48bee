/*
 * Shows a few icon styles, the theme's pictures and then each icon in `ICON_SVG` with its name.
 * The grid is built from the theme's own records, so new entries appear by themselves.
 */
import { StyleSheet, View } from 'react-native';
import { getIconSquare } from '@/theme/icons/getIconSquare';
import { ICON_SVG, type IconName } from '@/theme/icons/ICON_SVG';
import { IMG } from '@/theme/pictures';
import { ImageIcon } from '@/ui/pictures/ImageIcon';
import { ImageSvg } from '@/ui/pictures/ImageSvg';
import { OKAText } from '../OKAText';
import { type KitSectionProps, Sample } from './Sample';

/**
 * Also supplies the count in the grid's heading, so the two can't disagree.
 */
const names = Object.keys(ICON_SVG) as IconName[];

export function KitIcons({ isDark }: KitSectionProps) {
  const color = isDark ? 'Paper' : 'Carbon';
  return (
    <>
      <Sample name="Round, pressable, coloured" row>
        <ImageSvg icon="Heart" circle isDark={isDark} color={color} />
        <ImageSvg icon="Heart" circle backgroundColor="Rose" color="White" onPress={() => {}} />
        <ImageSvg icon="Gem" color="Ocean" />
      </Sample>
      <Sample name="Pictures" row>
        {Object.entries(IMG).map(([name, icon]) => (
          <ImageIcon key={name} icon={icon} />
        ))}
      </Sample>
      <Sample name={`${names.length} icons`} row>
        {names.map((icon) => {
          // The size is passed on as flags: 20 sets `xs`, 24 sets `small`, and any other side,
          // such as 32, sets neither and leaves the default.
          const square = getIconSquare(icon);
          return (
            <View key={icon} style={styles.icon}>
              <ImageSvg icon={icon} xs={square === 20} small={square === 24} color={color} />
              <OKAText.Desc3 center color={isDark ? 'Gravity' : 'Pebble'} numberOfLines={2}>
                {icon}
              </OKAText.Desc3>
            </View>
          );
        })}
      </Sample>
    </>
  );
}

/**
 * Fixed cells keep the grid even; aligning to the bottom lines up the names under icons of
 * different heights.
 */
const styles = StyleSheet.create({
  icon: { width: 68, height: 64, alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
});
