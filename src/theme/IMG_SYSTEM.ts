/*
 * Addresses of general pictures used across the app, from the `webp` folder. Keys tell the use and
 * may differ from the file: `NewUser` is `Sprout.webp` and `Redacted` is `blurred_pfp.webp`.
 * `AppleLogo` is a PNG although it lies in `webp`.
 */
import { assetFolders } from './assetFolders';

const { webp } = assetFolders;

export const IMG_SYSTEM = {
  PhotoBlur: `${webp}PhotoBlur.webp`,
  HeaderBlur: `${webp}HeaderBlur.webp`,
  SampleUser: `${webp}SampleUser.webp`,
  ToastLightning: `${webp}LightningToast.webp`,
  StarEmoji: `${webp}star_emoji.webp`,
  DoodleSeparator: `${webp}DoodleSeparator.webp`,
  ProgressGold: `${webp}GradientGold.webp`,
  HomeAdd: `${webp}HomeAdd.webp`,
  Spotlight: `${webp}Spotlight.webp`,
  BubbleShape: `${webp}BubbleShape.webp`,
  Wrench: `${webp}Wrench.webp`,
  MusicNote: `${webp}MusicNote.webp`,
  Redacted: `${webp}blurred_pfp.webp`,
  PlayButton: `${webp}Playbutton.webp`,
  StopButton: `${webp}Stopbutton.webp`,
  VirelAvatar: `${webp}misc/virelappicon.webp`,
  AppleLogo: `${webp}AppleLogo.png`,
  NewUser: `${webp}Sprout.webp`,
  CakeDay: `${webp}Cake.webp`,
} as const;
