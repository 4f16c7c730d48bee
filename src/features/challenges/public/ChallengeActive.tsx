import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { useHasPassed } from '@/base/useHasPassed';
import { useChallengeQuery } from '@/data/challenges/challengeRecord';
import { formatStartingDate, formatTimeLeft } from '@/format/dates';
import { formatNumberToString } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { PlainPressable } from '@/ui/controls/PlainPressable';
import { useTimeText } from '@/ui/dates/useTimeText';
import { OKA } from '@/ui/OKA';
import { CountdownLabel } from '@/ui/progress/CountdownLabel';

/** A card of the current challenge, for its participants only. */
export function ChallengeActive() {
  const { data: challenge } = useChallengeQuery();
  const isStarted = useHasPassed(challenge?.timeStarted);
  const { timeStarted, timeEnded } = challenge ?? {};
  const left = useTimeText((now) => (timeEnded ? formatTimeLeft(timeEnded, now) : ''));
  const start = useTimeText((now) => (timeStarted ? formatStartingDate(timeStarted, now) : ''));
  if (!challenge?.id || !challenge.self) return null;
  const { id: challengeId, name = '', avatarUrl, totalXp = 0 } = challenge;
  const facts = [left, `${formatNumberToString(totalXp)} XP`].filter(Boolean).join('  •  ');
  return (
    <PlainPressable
      aria-label={`${name}, ${!isStarted && start ? start : facts}`}
      onPress={() => goTo('Challenge', { challengeId })}
      style={[styles.card, isStarted && styles.started]}
    >
      <OKA.Image asset={{ uri: avatarUrl }} width={Width.ImageM} height={Width.ImageM} />
      <View style={styles.texts}>
        <OKA.Text.H5 center={!isStarted}>{name}</OKA.Text.H5>
        {isStarted ? (
          <OKA.Text.Desc1 color="Pebble">{facts}</OKA.Text.Desc1>
        ) : (
          timeStarted && <CountdownLabel targetTime={timeStarted} size="S" />
        )}
      </View>
    </PlainPressable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: Space.S,
    width: Width.Screen - 2 * Space.S,
    marginTop: Space.S,
    padding: Space.S,
    borderWidth: 1,
    borderColor: Colors.Sky,
    borderRadius: Radius.M,
    backgroundColor: Colors.White,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.08)',
  },
  started: { borderColor: Colors.Paper },
  texts: { flex: 1, gap: Space.XXS },
});
