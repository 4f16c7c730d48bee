/*
 * Builds the progress tab as one list, whose header holds the community's progress, the user's
 * contribution, the newest highlight and the board picker, with the ranked users as its rows. The
 * selected board drives the ranking query, the stats above the rows and the text for an empty
 * list. Author ids from the loaded rows are used to look up the users, whose details are then
 * merged into the rows. Until the highlights query succeeds or first fails, the rows and the lower
 * part of the header are held back, so that the leaderboard doesn't jump.
 */
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHasPassed } from '@/base/useHasPassed';
import {
  useChallengeLeaderboardQuery,
  useChallengeLeaderboardStatsQuery,
} from '@/data/challenges/challengeBoards';
import { useChallengeHighlightsQuery } from '@/data/challenges/challengeHighlights';
import type { ChallengeLeaderboardRow, ChallengeRecord } from '@/data/challenges/contract/ChallengeRecord';
import { calculateChallengeProgress, isMultipleRanking } from '@/data/challenges/contract/challengeProgress';
import { ChallengeNonInstrument } from '@/data/challenges/contract/challenges';
import { ALL_INSTRUMENTS } from '@/data/users/contract/instruments';
import { useMe } from '@/data/users/MeContext';
import { useUsersQuery } from '@/data/users/usersById';
import { HighlightCard } from '@/features/challenges/highlights/HighlightCard';
import { formatLeaderPosition, formatNumberToString } from '@/format/numbers';
import { Colors } from '@/theme/Colors';
import { Radius } from '@/theme/Radius';
import { Space } from '@/theme/Space';
import type { LayoutListProps } from '@/ui/lists/LayoutList';
import { usePagedList } from '@/ui/lists/usePagedList';
import { OKA } from '@/ui/OKA';
import { UserRankListItem } from '@/ui/people/UserRankListItem';
import { CountdownLabel } from '@/ui/progress/CountdownLabel';
import { ChallengeBar } from './ChallengeBar';
import { ChallengeContribution, hasContributed } from './ChallengeContribution';
import { getBoardLabel } from './getBoardLabel';
import { SelectInstrumentInput } from './SelectInstrumentInput';

/**
 * Listening is a board without being an instrument, so it has to be added to the picker's options
 * here.
 */
const BOARDS = [...ALL_INSTRUMENTS, ChallengeNonInstrument.Listening];

interface Props {
  challenge: ChallengeRecord;
  /** The same at the top of both tabs. */
  header: ReactElement;
  onScroll?: LayoutListProps<ChallengeLeaderboardRow>['onScroll'];
  onNavHighlights: () => void;
}

/** The progress tab of a challenge, with one of its leaderboards. */
export function ChallengeLeaderboard({ challenge, header, onScroll, onNavHighlights }: Props) {
  const { id, self, version, timeStarted } = challenge;
  const { uid } = useMe().me;
  const [chosenBoard, setChosenBoard] = useState<string>();
  // The default is derived on each render and not copied into state. If self arrives late with the
  // tag "piano", the board moves from "music" to "piano" by itself, but a choice by the user
  // stays.
  const board = chosenBoard ?? self?.tag ?? 'music';
  const list = usePagedList(useChallengeLeaderboardQuery(id, board));
  // Rows with an empty authorId are dropped here, so no user is requested for them.
  const users = useUsersQuery({ userIds: list.data.map(({ authorId }) => authorId).filter(Boolean) });
  // The newest highlight is above the leaderboard, which it would push down. After a failure, nothing waits for it.
  const highlights = useChallengeHighlightsQuery(id);
  // The query stays pending during its retries, so isPending alone would hold the leaderboard back
  // until the last one. The failure count ends the wait at the first failure. While waiting, the
  // props spread after the list's own replace its rows with none, mark it as not ended and turn
  // off paging, so their order matters.
  const isAwaited = highlights.isPending && highlights.failureCount === 0;
  const isStarted = useHasPassed(timeStarted);
  // With several boards, the picker already names the instrument, so a row's footer shows the
  // username. With a single board, the footer shows the label of the row's own tag.
  const hasBoards = isMultipleRanking(version);
  return (
    <OKA.List
      {...list}
      {...(isAwaited && { data: [], isEnded: false, onEndReached: undefined })}
      onScroll={onScroll}
      keyExtractor={({ authorId }) => authorId}
      extraData={users}
      renderItem={({ item, index }) => {
        // In the merge below, the row's own fields win over those of the looked-up user. Spreading
        // a user that hasn't loaded adds nothing, so the row can be drawn before its details
        // arrive. The rank is the position in the list, from 1, and so depends on the order of the
        // query's rows.
        const { progressMins, progressXp } = calculateChallengeProgress(item, board, version);
        return (
          <View style={[styles.row, item.uid === uid && styles.me]}>
            <UserRankListItem
              user={{ ...users[item.authorId], ...item }}
              rank={index + 1}
              isOnPaper={item.uid !== uid}
              mins={progressMins}
              xpCount={progressXp}
              footer={hasBoards ? item.username && `@${item.username}` : getBoardLabel(item.tag)}
            />
          </View>
        );
      }}
      ListHeaderComponent={
        <>
          {header}
          <View style={styles.head}>
            <Progress challenge={challenge} isStarted={isStarted} />
            <View style={isAwaited ? styles.hidden : styles.board}>
              <NewestHighlight challengeId={id} onSeeAll={onNavHighlights} />
              <OKA.Text.H3 role="heading">Leaderboard</OKA.Text.H3>
              <BoardHead challengeId={id} hasBoards={hasBoards} board={board} setBoard={setChosenBoard} />
            </View>
          </View>
        </>
      }
      ListEmptyComponent={<SectionEmpty isStarted={isStarted} board={board} />}
      ListFooterComponent={<View style={styles.end} />}
    />
  );
}

/**
 * Before the start, this shows a countdown, if a start time is known. From then on it shows the
 * bar. The contribution card appears while the challenge runs, and otherwise only for a user who
 * has contributed, so someone who did nothing sees no card after the end.
 */
function Progress({ challenge, isStarted }: { challenge: ChallengeRecord; isStarted: boolean }) {
  const isEnded = useHasPassed(challenge.timeEnded);
  return (
    <>
      {isStarted ? (
        <ChallengeBar challenge={challenge} paddingH={Space.L} />
      ) : (
        challenge.timeStarted && (
          <View style={styles.countdown}>
            <OKA.Text.H5 center>Challenge begins in</OKA.Text.H5>
            <CountdownLabel targetTime={challenge.timeStarted} />
          </View>
        )
      )}
      {((isStarted && !isEnded) || hasContributed(challenge.self)) && (
        <ChallengeContribution challenge={challenge} isEnded={isEnded} />
      )}
    </>
  );
}

interface NewestHighlightProps {
  challengeId?: string;
  onSeeAll: () => void;
}

function NewestHighlight({ challengeId = '', onSeeAll }: NewestHighlightProps) {
  // Calls the same query hook as the tab above, which waits for its first outcome before it
  // reveals this part.
  const newest = useChallengeHighlightsQuery(challengeId).data?.[0];
  // Covers both an empty list and data that hasn't loaded or has failed, so the heading never
  // stands without a card.
  if (!newest) return null;
  return (
    <>
      <View style={styles.highlightsHead}>
        <OKA.Text.H3 role="heading">Highlights</OKA.Text.H3>
        <OKA.Text.Button3 color="Stone" onPress={onSeeAll}>
          See all
        </OKA.Text.Button3>
      </View>
      <HighlightCard challengeId={challengeId} highlight={newest} />
    </>
  );
}

interface BoardHeadProps {
  challengeId?: string;
  /** Whether there are several boards to choose from. */
  hasBoards: boolean;
  board: string;
  setBoard: (board: string) => void;
}

function BoardHead({ challengeId, hasBoards, board, setBoard }: BoardHeadProps) {
  // The empty object allows destructuring before the stats load. Until then, XP is 0 and the
  // ranking undefined, which hides both texts.
  const { leaderboardXp = 0, ranking } = useChallengeLeaderboardStatsQuery(challengeId, board).data ?? {};
  // XP is rounded down, so 1234.9 counts as 1234. Anything between 0 and 1 passes the check and
  // shows as 0 XP. The user's place doesn't depend on the picker and also appears for a challenge
  // with a single board.
  return (
    <>
      {hasBoards && (
        <SelectInstrumentInput
          leaderboardType={board}
          setLeaderboardType={setBoard}
          leaderboardTypeOptions={BOARDS}
        >
          {leaderboardXp > 0 && (
            <OKA.Text.Desc1 shrink color="Stone">
              {`${formatNumberToString(Math.floor(leaderboardXp))} XP`}
            </OKA.Text.Desc1>
          )}
        </SelectInstrumentInput>
      )}
      {ranking !== undefined && (
        <View style={styles.place}>
          <OKA.Svg small icon="Medal_S" />
          <OKA.Text.Body2
            shrink
          >{`You are ${formatLeaderPosition(ranking)} on the leaderboard`}</OKA.Text.Body2>
        </View>
      )}
    </>
  );
}

interface SectionEmptyProps {
  isStarted: boolean;
  board: string;
}

/**
 * Listening needs its own sentence, because the other one speaks of playing an instrument.
 */
const SectionEmpty = ({ isStarted, board }: SectionEmptyProps) => (
  <OKA.ListEmpty
    isOnPaper
    title={isStarted ? 'Be the first to score XP' : 'Stay tuned...'}
    body={
      board === ChallengeNonInstrument.Listening
        ? 'Every public studio you join as a listener contributes XP to this leaderboard.'
        : `Every public studio you play with ${getBoardLabel(board)} contributes XP to this leaderboard.`
    }
  />
);

/**
 * The hidden style keeps its children mounted, so the stats query of BoardHead can already load
 * while the highlight is awaited. The me style is applied after row and so replaces its
 * background.
 */
const styles = StyleSheet.create({
  head: { gap: Space.M, paddingHorizontal: Space.L, paddingBottom: Space.M },
  board: { gap: Space.M },
  hidden: { display: 'none' },
  countdown: {
    gap: Space.S,
    padding: Space.M,
    borderRadius: Radius.M,
    backgroundColor: Colors.White,
  },
  place: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Space.XS,
    padding: Space.S,
    borderWidth: 1,
    borderColor: Colors.Clay,
    borderRadius: Radius.M,
  },
  row: { marginBottom: Space.XXS, backgroundColor: Colors.Paper },
  me: {
    paddingVertical: Space.XXS,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: Colors.Ocean,
    backgroundColor: Colors.White,
  },
  /** Keeps the last row clear of the floating tabs. */
  end: { height: 2 * Space.XXXXXL },
  highlightsHead: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
