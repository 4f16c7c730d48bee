import { StyleSheet, View } from 'react-native';
import { formatHHMMfromMins } from '@/format/durations';
import { formatNumberToString } from '@/format/numbers';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { UserRedactedFooter, type UserSummary } from './UserSummary';

interface Props {
  /** Some records have the user's id in `id` only. */
  user: Omit<UserSummary, 'uid'> & { uid?: string; id?: string };
  /** Starts at 1. */
  rank: number;
  /** Shown on boards without XP. */
  mins?: number;
  /** Shown below the name. */
  footer?: string;
  xpCount?: number;
  isOnPaper?: boolean;
}

export function UserRankListItem({ user, rank, mins = 0, footer, xpCount = 0, isOnPaper }: Props) {
  const uid = user.uid || user.id;
  if (!uid) return null;
  const figure = user.isRedacted ? UserRedactedFooter : getFigure(Math.floor(xpCount), mins);
  return (
    <View style={styles.row}>
      <OKA.User size="M" user={{ ...user, uid }} rank={rank} footer={footer} isOnPaper={isOnPaper} />
      {figure && <OKA.Text.Desc1>{figure}</OKA.Text.Desc1>}
    </View>
  );
}

function getFigure(xp: number, minutes: number): string | undefined {
  if (xp > 0) return `${formatNumberToString(xp)} XP`;
  return minutes > 0 ? formatHHMMfromMins(minutes) : undefined;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Space.S,
    width: '100%',
    paddingVertical: Space.XS,
    paddingHorizontal: Space.M,
  },
});
