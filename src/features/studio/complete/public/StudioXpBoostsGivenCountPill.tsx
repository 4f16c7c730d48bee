import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/Colors';
import { IMG_STUDIO } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

/** Overlaps the lower edge of the avatar above it. */
export const StudioXpBoostsGivenCountPill = ({ boostsGivenCount }: { boostsGivenCount: number }) => (
  <View style={styles.place}>
    <View accessible role="img" aria-label={`${boostsGivenCount} boosts given`} style={styles.pill}>
      <OKA.Image asset={{ uri: IMG_STUDIO.GiftHeartFilled }} width={14} height={14} />
      <OKA.Svg icon="X" xxs color="Carbon" />
      <OKA.Text.Desc2 noLineHeight center style={styles.count} maxFontSizeMultiplier={1.5}>
        {boostsGivenCount}
      </OKA.Text.Desc2>
    </View>
  </View>
);

const styles = StyleSheet.create({
  place: { alignItems: 'center', marginTop: -Space.M },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.XXXS,
    paddingVertical: 1,
    paddingHorizontal: Space.XXS,
    borderWidth: 1,
    borderColor: Colors.Pebble,
    borderRadius: Radius.Round,
    backgroundColor: Colors.White,
  },
  count: { minWidth: 10 },
});
