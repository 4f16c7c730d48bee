import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goTo } from '@/base/navigation/navigate';
import { useHasPassed } from '@/base/useHasPassed';
import {
  useChallengeQuery,
  useUpdateChallengeNotificationSettingsMutation,
} from '@/data/challenges/challengeRecord';
import type { ChallengeMembership } from '@/data/challenges/contract/ChallengeRecord';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { StartAndEnd } from '@/ui/dates/StartAndEnd';
import { NAV_TOP_HEIGHT } from '@/ui/layout/barHeights';
import { GroupDetailListItem } from '@/ui/lists/GroupDetailListItem';
import { SwitchListItem } from '@/ui/lists/SwitchListItem';
import { showNotSaved } from '@/ui/notices/failedWrites';
import { OKA } from '@/ui/OKA';

export function ChallengeDetailScreen({ challengeId }: { challengeId: string }) {
  const { top } = useSafeAreaInsets();
  const { data: challenge } = useChallengeQuery(challengeId);
  const isEnded = useHasPassed(challenge?.timeEnded);
  if (!challenge) return null;
  const { name, avatarUrl, bio, timeStarted, timeEnded, self } = challenge;
  return (
    <OKA.Screen backgroundColor="Paper">
      <OKA.NavTop backgroundColor="Paper" />
      <OKA.Scroll contentContainerStyle={[styles.content, { paddingTop: top + NAV_TOP_HEIGHT + Space.S }]}>
        <View style={styles.head}>
          <OKA.Image asset={{ uri: avatarUrl }} width={Width.ImageL} height={Width.ImageL} />
          <OKA.Text.H2 center>{name}</OKA.Text.H2>
        </View>
        <View style={styles.text}>
          <OKA.Text.H4>Details</OKA.Text.H4>
          <OKA.Text.Body2 color="Stone">{bio}</OKA.Text.Body2>
        </View>
        <StartAndEnd timeStarted={timeStarted} timeEnded={timeEnded} />
        {!isEnded && (
          <>
            <OKA.Line color="Gravity" />
            <View style={styles.card}>
              <GroupDetailListItem
                title="Challenge guidelines"
                icon="CheckeredFlag"
                onPress={() => goTo('Challenge', { screen: 'Guide' })}
              />
              <Notifications challengeId={challengeId} self={self} />
            </View>
          </>
        )}
      </OKA.Scroll>
    </OKA.Screen>
  );
}

function Notifications({ challengeId, self }: { challengeId: string; self?: ChallengeMembership }) {
  const { mutateAsync } = useUpdateChallengeNotificationSettingsMutation(challengeId);
  const isAlert = self?.isAlert ?? false;
  return (
    <SwitchListItem
      icon="Bell"
      label="Notifications"
      footer="Be notified when new highlights are sent by challenge admins"
      value={isAlert}
      disabled={!self}
      onChange={() => mutateAsync({ challengeId, isAlert: !isAlert }).catch(() => showNotSaved())}
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: Space.L, paddingHorizontal: Space.M, paddingBottom: Space.XXXL },
  head: { alignItems: 'center', gap: Space.S },
  text: { gap: Space.XS },
  card: { borderRadius: Radius.M, backgroundColor: Colors.White },
});
