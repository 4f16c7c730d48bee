/*
 * Addresses of five quest pictures, put together once at load from the `webp` folder.
 */
import { assetFolders } from './assetFolders';

const { webp } = assetFolders;

export const IMG_QUESTS = {
  QuestTeamIntro: `${webp}Key.webp`,
  QuestFTESample: `${webp}QuestSample.webp`,
  QuestPledge: `${webp}QuestPledge.webp`,
  QuestCreateTeam: `${webp}QuestCreateTeam.webp`,
  QuestJoinTeam: `${webp}QuestJoinTeam.webp`,
} as const;
