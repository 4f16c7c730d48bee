import { StyleSheet, View } from 'react-native';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { getStudioActiveXpBoosts, XpBoostType } from '@/features/studio/engine/public/studioBoosts';
import { GradientColors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { OKA } from '@/ui/OKA';
import { RadialGradientBorder } from '@/ui/pictures/RadialGradientBorder';

interface Props {
  studio: StudioRecord;
  canGoPublic: boolean;
  onPressLive: PressHandler;
}

export const AudienceHeader = ({ studio, canGoPublic, onPressLive }: Props) => (
  <View style={styles.header}>
    <View style={styles.row}>
      <OKA.Text.H3 role="heading" white>
        Audience
      </OKA.Text.H3>
      {canGoPublic && studio.isPrivate && (
        <OKA.Button.Secondary isDark isSmall onPress={onPressLive}>
          Go public
        </OKA.Button.Secondary>
      )}
    </View>
    {getStudioActiveXpBoosts(studio, XpBoostType.Audience).length > 0 && (
      <View style={styles.boost}>
        <RadialGradientBorder colors={GradientColors.FireglowOrb} strokeWidth={1.5} borderRadius={Radius.M}>
          <View style={styles.pill}>
            <OKA.Svg icon="Lightning_XS" xs color="White" />
            <OKA.Text.Overline white>Boosted</OKA.Text.Overline>
          </View>
        </RadialGradientBorder>
        <View style={styles.text}>
          <OKA.Text.Desc1 white>Everyone listening is earning bonus XP!</OKA.Text.Desc1>
        </View>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  header: { gap: Space.S, paddingBottom: Space.M },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Space.S },
  boost: { flexDirection: 'row', alignItems: 'center', gap: Space.S },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.XXS,
    paddingHorizontal: Space.S,
    paddingVertical: Space.XXS,
  },
  text: { flex: 1 },
});
