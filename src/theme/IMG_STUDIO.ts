/*
 * Addresses of the studio's pictures, such as meter marks, sound signs and hearts, from the `webp`
 * folder. Each key equals its file's name, so either can be found from the other.
 */
import { assetFolders } from './assetFolders';

const { webp } = assetFolders;

export const IMG_STUDIO = {
  MeterCheck: `${webp}MeterCheck.webp`,
  MeterStar: `${webp}MeterStar.webp`,
  MeterPowerUp: `${webp}MeterPowerUp.webp`,
  Microphone: `${webp}Microphone.webp`,
  AudioHeadphones: `${webp}AudioHeadphones.webp`,
  AudioWave: `${webp}AudioWave.webp`,
  WaveSound: `${webp}WaveSound.webp`,
  Clap: `${webp}Clap.webp`,
  ReminderBell: `${webp}ReminderBell.webp`,
  GiftHeart: `${webp}GiftHeart.webp`,
  GiftHeartFilled: `${webp}GiftHeartFilled.webp`,
  Smiley: `${webp}Smiley.webp`,
  Teleport: `${webp}Teleport.webp`,
} as const;
