/*
 * Shows a profile picture with a ring for live users and a streak pill below it. Redacted users
 * get a system picture and no pill.
 */
import { StyleSheet, View } from 'react-native';
import { usePlayStatsQuery } from '@/data/progress/practiceStats';
import type { FollowStats } from '@/data/users/contract/PublicUser';
import type { UserRecord } from '@/data/users/contract/UserRecord';
import { Colors } from '@/theme/Colors';
import { IMG_SYSTEM } from '@/theme/pictures';
import { Radius } from '@/theme/Radius';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';
import { AvatarStreakPill } from '@/ui/people/AvatarStreakPill';

interface Props {
  user: UserRecord & FollowStats;
  onPress?: () => void;
  /** Tells screen readers what a press does. */
  label?: string;
  /** Draws a ring around a user who is practising now. */
  isLive?: boolean;
}

/**
 * Border width on each side; the picture is 2 * 4 = 8 points narrower than `Width.ImageXL`, so
 * ring and picture together fill exactly that width.
 */
const RING = 4;

export function ProfileAvatar({ user, onPress, label, isLive }: Props) {
  // Also switches the stats query, so no practice data is requested for a redacted or `dne` user.
  const isShown = !user.isRedacted && user.uid !== 'dne';
  const { data: stats } = usePlayStatsQuery({ args: { meUid: user.uid }, options: { enabled: isShown } });
  return (
    <View>
      <View style={[styles.ring, isLive && styles.live]}>
        <OKA.Avatar
          uri={user.isRedacted ? IMG_SYSTEM.Redacted : user.avatarUrl}
          width={Width.ImageXL - 2 * RING}
          onPress={onPress}
          aria-label={label}
        />
      </View>
      {isShown && <AvatarStreakPill user={user} streaksCount={stats?.streakOfConsecutiveDays} />}
    </View>
  );
}

/**
 * The ring is always there but transparent, so going live changes only its colour and shifts
 * nothing.
 */
const styles = StyleSheet.create({
  ring: {
    alignSelf: 'center',
    borderWidth: RING,
    borderColor: Colors.Transparent,
    borderRadius: Radius.Round,
  },
  live: { borderColor: Colors.Ruby },
});
