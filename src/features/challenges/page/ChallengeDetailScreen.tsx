import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goTo } from '@/base/navigation/navigate';
import {
  useChallengeQuery,
  useUpdateChallengeNotificationSettingsMutation,
} from '@/data/challenges/challengeRecord';
import type { ChallengeMembership } from '@/data/challenges/contract/ChallengeRecord';
import { formatMonthDay, formatTimeMedian } from '@/format/dates';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { NAV_TOP_HEIGHT } from '@/ui/layout/NAV_TOP_HEIGHT';
import { GroupDetailListItem } from '@/ui/lists/GroupDetailListItem';
import { useToasts } from '@/ui/notices/useToasts';
import { OKA } from '@/ui/OKA';
import { useSetAt } from '@/ui/progress/useSetAt';

export function ChallengeDetailScreen({ challengeId }: { challengeId: string }) {
  const { top } = useSafeAreaInsets();
  const { data: challenge } = useChallengeQuery(challengeId);
  const isEnded = useSetAt(challenge?.timeEnded);
  if (!challenge) return null;
  const { name, avatarUrl, bio, timeStarted, timeEnded, self } = challenge;
  return (
    <OKA.Screen backgroundColor="Paper">
      <OKA.Scroll contentContainerStyle={[styles.content, { paddingTop: top + NAV_TOP_HEIGHT }]}>
        <View style={styles.head}>
          <OKA.Image asset={{ uri: avatarUrl }} width={Width.ImageL} height={Width.ImageL} />
          <OKA.Text.H2 center>{name}</OKA.Text.H2>
        </View>
        <View style={styles.text}>
          <OKA.Text.H4>Details</OKA.Text.H4>
          <OKA.Text.Body2 color="Stone">{bio}</OKA.Text.Body2>
        </View>
        <View style={styles.times}>
          <Moment label="Start time" date={timeStarted} />
          <Moment label="End time" date={timeEnded} />
        </View>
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
      <OKA.NavTop backgroundColor="Paper" />
    </OKA.Screen>
  );
}

const Moment = ({ label, date }: { label: string; date?: Date }) => (
  <View style={styles.moment}>
    <OKA.Text.H5>{label}</OKA.Text.H5>
    <OKA.Text.Body2 color="Stone">
      {date && `${formatMonthDay(date)}, ${formatTimeMedian(date)}`}
    </OKA.Text.Body2>
  </View>
);

function Notifications({ challengeId, self }: { challengeId: string; self?: ChallengeMembership }) {
  const { mutate, isPending } = useUpdateChallengeNotificationSettingsMutation(challengeId);
  const { onShowError } = useToasts();
  const isAlert = self?.isAlert ?? false;
  return (
    <View style={styles.notifications}>
      <OKA.Svg icon="Bell" />
      <OKA.Bool
        grow
        shrink
        label="Notifications"
        footer="Be notified when new highlights are sent by challenge admins"
        value={isAlert}
        disabled={!self || isPending}
        onValueChange={() =>
          mutate(
            { challengeId, isAlert: !isAlert },
            { onError: () => onShowError('Unable to save your changes') },
          )
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: Space.L, paddingHorizontal: Space.M, paddingBottom: Space.XXXL },
  head: { alignItems: 'center', gap: Space.S },
  text: { gap: Space.XS },
  times: { flexDirection: 'row', gap: Space.M },
  moment: { flex: 1, gap: Space.XXS },
  card: { borderRadius: Radius.M, backgroundColor: Colors.White },
  notifications: { flexDirection: 'row', gap: Space.S, padding: Space.S },
});
