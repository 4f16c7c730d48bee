import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { useScreenFocus } from '@/base/navigation/useScreenFocus';
import { useHasPassed } from '@/base/useHasPassed';
import { useChallengeQuery } from '@/data/challenges/challengeRecord';
import type { ChallengeRecord } from '@/data/challenges/contract/ChallengeRecord';
import { useJoinChallenge } from '@/features/challenges/useJoinChallenge';
import { formatStartingDate, formatTimeLeft } from '@/format/dates';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import type { PressHandler } from '@/ui/controls/usePressGuard';
import { useTimeText } from '@/ui/dates/useTimeText';
import { OKA } from '@/ui/OKA';
import { ChallengeWelcomeSheet } from './ChallengeWelcomeSheet';

interface Props {
  style?: StyleProp<ViewStyle>;
}

/** Invites to the current challenge, unless the user has joined it. */
export function ChallengeAnnouncement({ style }: Props) {
  const { data: challenge } = useChallengeQuery();
  const join = useJoinChallenge();
  const [isWelcomed, setWelcomed] = useState(false);
  const isInFront = useScreenFocus();
  if (!challenge?.id) return null;
  const { id: challengeId, self } = challenge;

  return (
    <>
      {!self && (
        <Invitation
          challenge={challenge}
          onJoin={() => join(challengeId, () => setWelcomed(true))}
          style={style}
        />
      )}
      <ChallengeWelcomeSheet
        challenge={challenge}
        modalVisible={isWelcomed && isInFront}
        setModalVisible={setWelcomed}
        onPress={() => {
          goTo('Challenge', { challengeId });
          setWelcomed(false);
        }}
      />
    </>
  );
}

interface InvitationProps extends Props {
  challenge: ChallengeRecord;
  onJoin: PressHandler;
}

function Invitation({ challenge, onJoin, style }: InvitationProps) {
  const { name, description, avatarUrl, memberAvatars, memberCount = 0, timeStarted, timeEnded } = challenge;
  const isStarted = useHasPassed(timeStarted);
  const isEnded = useHasPassed(timeEnded);
  const time = useTimeText((now) => {
    if (isStarted) return timeEnded ? formatTimeLeft(timeEnded, now) : '';
    return timeStarted ? formatStartingDate(timeStarted, now) : '';
  });
  return (
    <View style={[styles.frame, style]}>
      <View style={styles.card}>
        <OKA.Image
          asset={{ uri: avatarUrl }}
          width={PICTURE}
          height={PICTURE}
          containerStyle={styles.picture}
        />
        <OKA.Text.H3 center numberOfLines={2}>
          {name}
        </OKA.Text.H3>
        <OKA.Text.Body2 center color="Pebble">
          {description}
        </OKA.Text.Body2>
        <View style={styles.facts}>
          <View style={styles.fact}>
            <OKA.Avatar xs uri={memberAvatars?.[0]} width={Width.ImageXXXS} />
            <OKA.Text.Desc1 color="Pebble">{`${memberCount} joined`}</OKA.Text.Desc1>
          </View>
          <OKA.Text.Desc1 color="Gravity">|</OKA.Text.Desc1>
          <View style={styles.fact}>
            <OKA.Svg small icon="Clock_S" color="Gravity" />
            <OKA.Text.Desc1 color="Pebble">{time}</OKA.Text.Desc1>
          </View>
        </View>
        {!isEnded && <OKA.Button.Primary onPress={onJoin}>Join challenge</OKA.Button.Primary>}
      </View>
    </View>
  );
}

const PICTURE = Width.ImageXL;

const styles = StyleSheet.create({
  /** Makes room for the picture, which extends above the card. */
  frame: { alignItems: 'center', paddingTop: Space.XXL },
  card: {
    alignItems: 'center',
    gap: Space.S,
    width: Width.Screen - 2 * Space.S,
    padding: Space.M,
    borderWidth: 1,
    borderColor: Colors.Sky,
    borderRadius: Radius.M,
    backgroundColor: Colors.White,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.08)',
  },
  picture: { marginTop: -(Space.XXL + Space.M) },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Space.XS,
  },
  fact: { flexDirection: 'row', alignItems: 'center', gap: Space.XXS },
});
