import { StyleSheet, View } from 'react-native';
import { formatHHMMfromMins } from '@/data/format/formatHHMMfromMins';
import { formatNumberToString } from '@/data/format/formatNumberToString';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { OKA } from '@/ui/OKA';
import { IMG_LEVEL } from '@/ui/theme/IMG_LEVEL';
import { Space } from '@/ui/theme/Space';

interface Props {
  studio: StudioRecord;
  isOwn: boolean;
  /** What the user has earned by listening. */
  listenXpCount: number;
}

const LIGHTNING = { uri: IMG_LEVEL.LightningIcon, width: Space.M, height: Space.M };

/** How long a studio ran and what it brought to the one who looks back. */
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
