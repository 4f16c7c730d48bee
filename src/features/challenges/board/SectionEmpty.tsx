/*
 * Fills an empty leaderboard with a title that depends on whether the challenge has started and a
 * text on how to earn XP on the given board, with separate wording for listening.
 */
import { ChallengeNonInstrument } from '@/data/challenges/contract/challenges';
import { OKA } from '@/ui/OKA';
import { getBoardLabel } from './getBoardLabel';

interface Props {
  isStarted: boolean;
  leaderboardType: string;
}

export const SectionEmpty = ({ isStarted, leaderboardType }: Props) => (
  <OKA.ListEmpty
    isOnPaper
    title={isStarted ? 'Be the first to score XP' : 'Stay tuned...'}
    body={
      leaderboardType === ChallengeNonInstrument.Listening
        ? 'Every public studio you join as a listener contributes XP to this leaderboard.'
        : `Every public studio you play with ${getBoardLabel(leaderboardType)} contributes XP to this leaderboard.`
    }
  />
);
