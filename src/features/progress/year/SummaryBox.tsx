import { StyleSheet, View } from 'react-native';
import { getTextScale } from '@/platform/textSize/getTextScale';
import { Colors } from '@/theme/Colors';
import { IMG_YEAR_SUMMARY } from '@/theme/IMG_YEAR_SUMMARY';
import type { IconName } from '@/theme/icons/ICON_SVG';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

interface Props {
  icon: IconName;
  count: string;
  label: string;
  isDark?: boolean;
}

export const SummaryBox = ({ icon, count, label, isDark }: Props) => (
  <View style={[styles.box, isDark && styles.dark]}>
    {isDark && (
      <OKA.Image
        stretch
        asset={{ uri: IMG_YEAR_SUMMARY.AuroraMask }}
        width="100%"
        height="100%"
        containerStyle={styles.mask}
      />
    )}
    <OKA.Svg small icon={icon} color={isDark ? 'Lightning' : 'Carbon'} />
    <OKA.Text.H1 role="none" color={isDark ? 'White' : 'Carbon'}>
      {count}
    </OKA.Text.H1>
    <OKA.Text.Desc1 color={isDark ? 'Clay' : 'Stone'}>{label}</OKA.Text.Desc1>
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexGrow: 1,
    // Two boxes share a row, unless the figures need a whole one.
    flexBasis: 130 * getTextScale(),
    padding: Space.M,
    borderRadius: Radius.M,
    backgroundColor: Colors.White,
    overflow: 'hidden',
  },
  dark: { backgroundColor: Colors.DeepSpace },
  mask: { position: 'absolute', top: 0, left: 0, right: 0, height: '60%' },
});
