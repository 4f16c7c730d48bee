/*
 * Shows the user's own part in a challenge on a card: the avatar, a text and, until the challenge
 * ends, a button. While it runs, the text is the contribution so far, and the button either joins
 * the challenge or opens the studio creation page. After the end, the text becomes a result that
 * looks up the user's place in the leaderboard. Joining is noted in local state at once, and then
 * the challenge queries are invalidated to fetch the membership itself.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goTo } from '@/base/navigation/navigate';
import { useChallengeLeaderboardQuery } from '@/data/challenges/challengeBoards';
import { invalidateChallengeQueries } from '@/data/challenges/challengeRecord';
import type { ChallengeMembership, ChallengeRecord } from '@/data/challenges/contract/ChallengeRecord';
import { useMe } from '@/data/users/MeContext';
import { useJoinChallenge } from '@/features/challenges/useJoinChallenge';
import { formatHHMMfromMins } from '@/format/durations';
import { formatLeaderPosition, formatNumberToString } from '@/format/numbers';
import { getTextScale } from '@/platform/textSize/getTextScale';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import { Width } from '@/theme/Width';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';

type Contribution = Pick<ChallengeMembership, 'progressMinutes' | 'progressXp'>;

/**
 * A membership alone is not enough: one of the two figures must be above 0. As a type guard, it
 * also lets callers read the figures without a further check for undefined.
 */
export const hasContributed = (self?: Contribution): self is Contribution =>
  self !== undefined && (self.progressXp > 0 || self.progressMinutes > 0);

interface Props {
  challenge: ChallengeRecord;
  isEnded: boolean;
}

export function ChallengeContribution({ challenge, isEnded }: Props) {
  const { me } = useMe();
  // Bridges the time between joining and the refetched challenge that has self. Without it, the
  // Join button would stay until the new data arrived.
  const [hasJoined, setJoined] = useState(false);
  return (
    <View style={styles.card}>
      <View style={styles.person}>
        <OKA.Avatar uri={me.avatarUrl} width={Width.ImageXS} />
        <View style={styles.texts}>
          {isEnded ? <Result challenge={challenge} /> : <SoFar self={challenge.self} />}
        </View>
      </View>
      {!isEnded &&
        (challenge.self || hasJoined ? (
          <OKA.Button.Primary isSmall onPress={() => goTo('CreateStudio', { onboardFirstStudio: false })}>
            Practice
          </OKA.Button.Primary>
        ) : (
          <Join challengeId={challenge.id ?? ''} onJoined={() => setJoined(true)} />
        ))}
    </View>
  );
}

/** Without a membership, nothing that the user plays counts. */
function Join({ challengeId, onJoined }: { challengeId: string; onJoined: () => void }) {
  const queryClient = useQueryClient();
  const join = useJoinChallenge();
  // Passed to join as its callback, so the button changes only when that calls it, not on the
  // press.
  const finish = () => {
    onJoined();
    // Other pages show this challenge as the current one.
    invalidateChallengeQueries(queryClient);
  };
  return (
    <OKA.Button.Primary isSmall onPress={() => join(challengeId, finish)}>
      Join challenge
    </OKA.Button.Primary>
  );
}

const Detail = ({ children }: { children: string }) => (
  <OKA.Text.Desc1 color="Stone">{children}</OKA.Text.Desc1>
);

function SoFar({ self }: { self?: Contribution }) {
  if (!hasContributed(self)) return <Detail>Open a public studio or join a studio to earn XP</Detail>;
  // XP takes precedence over minutes. With 0 XP and 75 minutes, the time is shown and the "XP
  // earned" label is left out.
  const { progressXp, progressMinutes } = self;
  return (
    <>
      <View style={styles.figure}>
        <OKA.Text.H4>
          {progressXp > 0 ? formatNumberToString(progressXp) : formatHHMMfromMins(progressMinutes)}
        </OKA.Text.H4>
        {progressXp > 0 && <OKA.Text.Desc1>XP earned</OKA.Text.Desc1>}
      </View>
      <Detail>Challenge contribution</Detail>
    </>
  );
}

function Result({ challenge: { id, self } }: Pick<Props, 'challenge'>) {
  const { uid } = useMe().me;
  // Uses the board of the user's own tag, whichever board is selected on the page. The hook has to
  // stay above the early return, since React needs the same hooks in every render.
  const { data: rows } = usePagedList(useChallengeLeaderboardQuery(id, self?.tag ?? 'music'));
  if (!hasContributed(self)) return null;
  const { progressXp, progressMinutes } = self;
  // A user who is not among the given rows gets -1 + 1 = 0, which the check for the top 10
  // rejects. Index 9 gives place 10, which passes, and index 10 gives 11, which doesn't.
  const place = rows.findIndex((row) => row.uid === uid) + 1;
  const isTop10 = place >= 1 && place <= 10;
  // Ends without a space, as the sentence below adds " contributed". Outside the top 10, the place
  // is left out.
  const start = isTop10 ? `You placed ${formatLeaderPosition(place)} on the leaderboard and` : 'You';
  const figure =
    progressXp > 0 ? `${formatNumberToString(progressXp)} XP` : formatHHMMfromMins(progressMinutes);
  return (
    <>
      <OKA.Text.H5>{isTop10 ? 'You made the top 10!' : 'Nice work!'}</OKA.Text.H5>
      <Detail>{`${start} contributed ${figure} to this challenge`}</Detail>
    </>
  );
}

/**
 * The basis of person is the avatar, the gap and 110 points for the texts, multiplied by the text
 * scale. At scale 2 it asks for 220 points, so the button no longer fits beside it sooner.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: Space.S,
    padding: Space.M,
    borderWidth: 1,
    borderColor: Colors.Breeze,
    borderRadius: Radius.M,
    backgroundColor: Colors.White,
  },
  /** With a large font, the button wraps to the next line. */
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: Width.ImageXS + Space.S + 110 * getTextScale(),
    gap: Space.S,
  },
  texts: { flex: 1, gap: Space.XXXS },
  figure: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: Space.XXS },
});
