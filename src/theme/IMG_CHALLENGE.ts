/*
 * Holds the fixed challenge pictures and builds a badge path for a challenge id.
 */
import { assetFolders } from './assetFolders';

const { challengeBadges, webp } = assetFolders;

export const IMG_CHALLENGE = {
  ChallengeFlags: `${webp}ChallengeFlags.webp`,
  ChallengeTop10: `${webp}ChallengeTop10.webp`,
  SparkleGradient: `${webp}SparkleGradient.webp`,
  // The id names a folder, not a file.
  challengeIcon: (id: string) => `${challengeBadges}${id}/Default.webp`,
} as const;
