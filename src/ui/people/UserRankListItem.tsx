import { StyleSheet, View } from 'react-native';
import { formatHHMMfromMins } from '@/format/durations';
import { formatNumberToString } from '@/format/numbers';
import { Space } from '@/theme/Space';
import { OKA } from '@/ui/OKA';
import { UserRedactedFooter, type UserSummary } from './UserSummary';

interface Props {
  /** Some records name the user by `id` only. */
  user: Omit<UserSummary, 'uid'> & { uid?: string; id?: string };
  /** The place, from 1. */
  rank: number;
  /** Minutes, for boards without XP. */
  mins?: number;
  /** Below the name. */
  footer?: string;
  xpCount?: number;
}

/** A user's place on a board. */
export function UserRankListItem({ user, rank, mins = 0, footer, xpCount = 0 }: Props) {
  const uid = user.uid || user.id;
  if (!uid) return null;
  const figure = user.isRedacted ? UserRedactedFooter : getFigure(Math.floor(xpCount), mins);
  return (
    <View style={styles.row}>
      <OKA.User size="M" user={{ ...user, uid }} rank={rank} footer={footer} />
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
