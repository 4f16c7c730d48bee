import type { Done, Page, ServerCursor } from '@/data/contract/replies';
import type { ChallengeMemberRow, SentChallenge, SentChallengeMember } from './ChallengeRecord';

export interface ChallengeFunctions {
  'http-postChallengeAction':
    | {
        /** Without an id, the reply contains the current challenge. */
        request: { action: 'get'; challengeId?: string };
        reply: { challenge?: SentChallenge; self?: SentChallengeMember | null };
      }
    | {
        request: { action: 'join'; challengeId: string };
        reply: { challenge?: SentChallenge; self?: SentChallengeMember };
      }
    | {
        request: { action: 'set-alert'; challengeId: string; isAlert: boolean };
        reply: { self: { isAlert: boolean } };
      }
    | {
        /**
         * `leaderboard` is an instrument or "listening". The best come first, each with the XP earned on this board.
         * A challenge with a single board ignores it.
         */
        request: {
          action: 'leaderboard';
          challengeId?: string;
          leaderboard: string;
          limit: number;
          cursor?: ServerCursor;
        };
        reply: Page<'leaderboard', SentChallengeMember> & { totalXp?: number; ranking?: number };
      }
    | {
        request: {
          action: 'members';
          challengeId?: string;
          instrument: string;
          limit: number;
          cursor?: ServerCursor;
        };
        reply: Partial<Page<'members', ChallengeMemberRow>>;
      };
  /** Sends the push for a highlight that the caller has stored. Only organisers may. */
  'http-pushChallengeMessage': { request: { challengeId: string; message: string }; reply: Done };
}
