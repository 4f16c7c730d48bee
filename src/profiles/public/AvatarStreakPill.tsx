import { StyleSheet, View } from 'react-native';
import { formatPluralString } from '@/data/format/formatPluralString';
import { OKA } from '@/ui/OKA';
import { Colors } from '@/ui/theme/Colors';
import { Radius } from '@/ui/theme/Radius';
import { Space } from '@/ui/theme/Space';

interface Props {
  streaksCount?: number;
  withShadow?: boolean;
  /** In points; by default the pill covers the avatar's lower edge. */
  marginTop?: number;
}

/** The running streak under an avatar. */
export function AvatarStreakPill({ streaksCount = 0, withShadow = true, marginTop = -Space.M }: Props) {
  if (streaksCount < 1) return null;
  return (
    <View
      role="img"
      aria-label={`Current streak is ${streaksCount} days`}
      style={[styles.pill, withShadow && styles.shadow, { marginTop }]}
    >
      <OKA.Svg icon="Flame_XS" xs color="Fire" />
      <OKA.Text.Desc1 bold>{formatPluralString(streaksCount, 'day')}</OKA.Text.Desc1>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: Space.XXXS,
    paddingVertical: Space.XXS,
    paddingHorizontal: Space.XS,
    borderRadius: Radius.Round,
    backgroundColor: Colors.White,
  },
  shadow: { boxShadow: '0 2px 8px rgba(0, 0, 0, 0.12)' },
});
