import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goTo, goToTab } from '@/base/navigation/navigate';
import { DIM_HEIGHT } from '@/base/screen';
import { useHasPassed } from '@/base/useHasPassed';
import type { ChallengeRecord } from '@/data/challenges/contract/ChallengeRecord';
import { useStudiosInProgressCountQuery } from '@/data/studios/liveNow';
import { useMe } from '@/data/users/MeContext';
import { formatTimeLeft } from '@/format/dates';
import { formatPluralString } from '@/format/numbers';
import { Lottie } from '@/platform/lottie/Lottie';
import { Colors } from '@/theme/Colors';
import { IMG_SYSTEM } from '@/theme/pictures';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { LIVE_NOW_ANIMATION } from '@/ui/animations/LIVE_NOW_ANIMATION';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { useTimeText } from '@/ui/dates/useTimeText';
import { OKA } from '@/ui/OKA';

export function ChallengeHeader({ challenge }: { challenge: ChallengeRecord }) {
  const { id, name, avatarUrl, memberAvatars = [], memberCount = 0, timeStarted, timeEnded } = challenge;
  const { top } = useSafeAreaInsets();
  const isStarted = useHasPassed(timeStarted);
  const isRunning = !useHasPassed(timeEnded) && isStarted;
  const left = useTimeText((now) => (timeEnded ? formatTimeLeft(timeEnded, now) : ''));
  const liveCount = useLiveCount(id, isRunning);
  return (
    <View style={[styles.header, { paddingTop: top + Space.S }]}>
      <OKA.ImageMask uri={IMG_SYSTEM.HeaderBlur} width={Width.Screen} height={DIM_HEIGHT / 3} />
      <OKA.Image asset={{ uri: avatarUrl }} width={Width.ImageL} height={Width.ImageL} />
      <OKA.Text.H1 center numberOfLines={2}>
        {name}
      </OKA.Text.H1>
      <View style={styles.facts}>
        {isStarted && left !== '' && (
          <>
            <ActivityItem label={left}>
              <OKA.Svg small icon="Clock_S" color="Gravity" />
            </ActivityItem>
            <ActivityDivider />
          </>
        )}
        <ActivityItem
          label={formatPluralString(memberCount, 'participant')}
          onPress={() => goTo('Challenge', { screen: 'Challenge Members' })}
        >
          <OKA.AvatarGroup center isWhite avatars={memberAvatars.filter(Boolean)} />
        </ActivityItem>
        {liveCount > 0 && (
          <>
            <ActivityDivider />
            <ActivityItem label={`${liveCount} live now`} onPress={() => goToTab('Live')}>
              <Lottie source={LIVE_NOW_ANIMATION} width={Width.ImageXXXS} height={Width.ImageXXXS} />
            </ActivityItem>
          </>
        )}
      </View>
    </View>
  );
}

function useLiveCount(challengeId: string | undefined, isRunning: boolean): number {
  const { uid } = useMe().me;
  const { data } = useStudiosInProgressCountQuery({
    args: { studioType: 'public', meUid: uid, challengeId },
    options: isRunning ? {} : { enabled: false },
  });
  return isRunning ? (data?.data ?? 0) : 0;
}

interface ActivityItemProps {
  label: string;
  onPress?: () => void;
  /** Shown above the label. */
  children: ReactNode;
}

function ActivityItem({ label, onPress, children }: ActivityItemProps) {
  const content = (
    <>
      <View style={styles.picture}>{children}</View>
      <OKA.Text.Desc1 center color="Stone">
        {label}
      </OKA.Text.Desc1>
    </>
  );
  if (!onPress) return <View style={styles.fact}>{content}</View>;
  return (
    <PlainPressable aria-label={label} onPress={onPress} style={styles.fact}>
      {content}
    </PlainPressable>
  );
}

const ActivityDivider = () => <View style={styles.divider} />;

const styles = StyleSheet.create({
  header: {
    zIndex: 0,
    alignItems: 'center',
    gap: Space.S,
    paddingHorizontal: Space.M,
    paddingBottom: Space.L,
  },
  facts: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: Space.M },
  fact: { flexShrink: 1, alignItems: 'center', gap: Space.XXXS },
  picture: { justifyContent: 'center', minHeight: Width.ImageXXXS + Space.XXS },
  divider: { width: 1, height: 42, opacity: 0.3, backgroundColor: Colors.Gravity },
});
