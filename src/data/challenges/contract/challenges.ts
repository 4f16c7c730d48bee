export enum ChallengeVersion {
  SingleLeaderboardMinutes = 0,
  SingleLeaderboardXp = 1,
  LeaderboardsInstrumentXp = 2,
  LeaderboardsXpMultiple = 3,
}

/** The one leaderboard that isn't an instrument's. */
export const ChallengeNonInstrument = { Listening: 'listening' } as const;

export const ChallengeAction = {
  Join: 'join',
  SetAlert: 'set-alert',
  Get: 'get',
  Leaderboard: 'leaderboard',
  Members: 'members',
} as const;
export type ChallengeAction = (typeof ChallengeAction)[keyof typeof ChallengeAction];

const loadedAt = new Date();

/** What the challenge screens show until the real challenge arrives. */
export const challengeDefault = {
  id: '',
  name: '',
  timeStarted: loadedAt,
  timeEnded: loadedAt,
  memberCount: 524,
  totalMinutes: 1000,
  goalMinutes: 10_000,
  memberAvatars: [] as string[],
  avatarUrl: '',
  lastMessageAvatarUrl: '',
  description: '',
  unreadCount: 1,
  highlightCount: 0,
  orderBy: 'progressMinutes',
};
