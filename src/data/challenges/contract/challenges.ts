export enum ChallengeVersion {
  SingleLeaderboardMinutes = 0,
  SingleLeaderboardXp = 1,
  LeaderboardsInstrumentXp = 2,
  LeaderboardsXpMultiple = 3,
}

/** The only leaderboard that doesn't belong to an instrument. */
export const ChallengeNonInstrument = { Listening: 'listening' } as const;

export const ChallengeAction = {
  Join: 'join',
  SetAlert: 'set-alert',
  Get: 'get',
  Leaderboard: 'leaderboard',
  Members: 'members',
} as const;
export type ChallengeAction = (typeof ChallengeAction)[keyof typeof ChallengeAction];
