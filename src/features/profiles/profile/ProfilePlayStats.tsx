/*
 * Shows a row of small figures for a profile: level, league badge and visitor count. Level and
 * rank come from the user record, the visitors from a separate stats query.
 */
import { StyleSheet, View } from 'react-native';
import { formatLevel } from '@/data/progress/contract/levels';
import { usePlayStatsQuery } from '@/data/progress/practiceStats';
import type { UserRecord } from '@/data/users/contract/UserRecord';
import { LeagueBadge } from '@/features/progress/public/LeagueBadge';
import { formatPluralString } from '@/format/numbers';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

export function ProfilePlayStats({ user }: { user: UserRecord }) {
  const { data: stats } = usePlayStatsQuery({ args: { meUid: user.uid } });
  // Zero while the stats load or if they fail, which hides the visitor figure below instead of
  // showing "0 visitors".
  const visitorCount = stats?.totalNumberOfListeners ?? 0;
  // The level is computed from `xpCount` and shown at once; the badge needs a rank above 0.
  return (
    <View style={styles.row}>
      <View style={styles.figure}>
        <OKA.Svg xs icon="Lightning_XS" />
        <OKA.Text.Desc1>{`Level ${formatLevel(user.xpCount).levelCount}`}</OKA.Text.Desc1>
      </View>
      {user.rank > 0 && <LeagueBadge user={user} />}
      {visitorCount > 0 && (
        <View style={styles.figure}>
          <OKA.Svg xs icon="Sparkle_XS" />
          <OKA.Text.Desc1>{formatPluralString(visitorCount, 'visitor')}</OKA.Text.Desc1>
        </View>
      )}
    </View>
  );
}

/**
 * The row wraps on narrow screens, so a figure moves to the next line as a whole, icon included.
 */
const styles = StyleSheet.create({
  /** Above the next line, for the badge's touch area. */
  row: { zIndex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Space.S },
  figure: { flexDirection: 'row', alignItems: 'center', gap: Space.XXS },
});
