import { StyleSheet, View } from 'react-native';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { formatHHMMfromMins } from '@/format/durations';
import { formatNumberToString } from '@/format/numbers';
import { IMG_LEVEL } from '@/theme/IMG_LEVEL';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';

interface Props {
  studio: StudioRecord;
  isOwn: boolean;
  /** XP that the user has earned by listening. */
  listenXpCount: number;
}

const LIGHTNING = { uri: IMG_LEVEL.LightningIcon, width: Space.M, height: Space.M };

/** The studio's duration, and the XP that the user has earned in it as its player or a listener. */
export function StudioFigures({ studio, isOwn, listenXpCount }: Props) {
  const { xpCount, bonusXpCount, totalMinutes } = studio;
  const earned = isOwn ? xpCount && xpCount + bonusXpCount : listenXpCount;
  if (xpCount <= 0 && earned <= 0) return null;
  return (
    <View style={styles.row}>
      {xpCount > 0 && (
        <OKA.PillIconLabel xs icon="Timer_S" label={`${formatHHMMfromMins(totalMinutes)} played`} />
      )}
      {earned > 0 && (
        <OKA.PillIconLabel xs icon={LIGHTNING} label={`${formatNumberToString(earned)} XP earned`} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: Space.XS,
    paddingTop: Space.M,
  },
});
