/*
 * Holds fixed pictures for avatars and rooms and builds paths from ids, styles and steps.
 * Arguments go into the path unchanged, so they must be spelt as in the file names.
 */
import { assetFolders } from './assetFolders';

const { avatars, personalize, webp } = assetFolders;

/** `step` is a room's upgrade step, "1" to "6". */
export const IMG_PERSONALIZE = {
  CustomizeAvatarM: `${webp}CustomLobbyAvatar.webp`,
  CustomizeAvatarF: `${webp}CustomLobbyAvatar.webp`,
  CustomizeRoom: `${webp}CustomizeLobbyRoom.webp`,
  KestoTee: `${personalize}KestoTee.png`,
  RoomRays: `${personalize}RoomRays.webp`,
  LockSimple: `${webp}LockSimple.webp`,
  roomColorOption: (n: number | string) => `${webp}room-colors/roomcolor-${n}.webp`,
  // Step 3 gives "ProgressRoom_3-6.webp"; the 6 is fixed.
  roomProgress: (step: number | string) => `${personalize}ProgressRoom_${step}-6.webp`,
  // A folder for each style, with a file for each colour.
  hairstyleSelect: (style: string, color: string) => `${avatars}hairstyles/${style}/${color}.webp`,
  bodySelect: (id: string) => `${avatars}bodies/${id}.webp`,
  accessory: (id: string) => `${avatars}accessories/${id}.webp`,
  // Shows an outfit in colour 01, whatever colour is worn.
  outfit: (id: string) => `${avatars}outfits/${id}/outfitcolor-01.webp`,
  // The separate itself is a file named by its id; its preview below lies in a folder of that
  // name.
  outfitSeparate: (id: string) => `${avatars}outfits/outfit_separates/${id}.webp`,
  outfitSeparatePreview: (id: string) => `${avatars}outfits/outfit_separates/${id}/outfitcolor-01.webp`,
  room: (room: string, theme: string, step: number | string) =>
    `${avatars}rooms/${room}_${theme}_${step}-6.webp`,
  stageRoom: (id: string) => `${avatars}rooms/stage-${id}.webp`,
} as const;
