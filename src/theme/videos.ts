/*
 * Addresses of the videos for onboarding and the studio, with still pictures for some of them. The
 * entries are plain strings, put together at load from the `videos` folder.
 */
import { assetFolders } from './assetFolders';

const { videos } = assetFolders;

/**
 * Not every video has a placeholder, `Stars` and `GiftDark` for example, so don't derive one from
 * the video's key.
 */
export const VID_ONBOARD = {
  Signup: `${videos}OnboardSignUp_.mp4`,
  SignupPlaceholder: `${videos}OnboardSignUp.jpg`,
  StayUp: `${videos}OnboardStayUp_.mp4`,
  StayUpPlaceholder: `${videos}OnboardStayUp.jpg`,
  Stars: `${videos}OnboardingWelcomeStars_.mp4`,
  Confettis: `${videos}Confettis_.mp4`,
  ConfettisPlaceholder: `${videos}Confettis.jpg`,
  ConfettisDark: `${videos}ConfettisDark_.mp4`,
  ConfettisDarkPlaceholder: `${videos}ConfettisDark.jpg`,
  GiftDark: `${videos}GiftDark_.mp4`,
  FireDark: `${videos}FireDark_.mp4`,
  FireDarkPlaceholder: `${videos}FireDark.jpg`,
  RewardSaxophone: `${videos}RewardSaxophone_.mp4`,
  RewardSaxophonePlaceholder: `${videos}RewardSaxophone.jpg`,
} as const;

/**
 * The `?v=` part belongs to the address: raising the number makes caches that go by the full
 * address load a replaced video again. `StudioBreakPlaceholder` has a file name unrelated to its
 * video's.
 */
export const VID_STUDIO = {
  StudioBreak: `${videos}TakeABreak.mp4`,
  StudioBreakPlaceholder: `${videos}CoffeeBreak.webp`,
  StudioTeleport: `${videos}StudioTeleport_.mp4`,
  StudioChestOpen: `${videos}ChestOpening_.mp4`,
  StudioChestOpenPlaceholder: `${videos}ChestOpening_.webp`,
  StudioBackgroundBouquet: `${videos}StudioBackgroundBouquet_.mp4?v=2`,
  StudioBackgroundBouquetBlue: `${videos}StudioBackgroundBouquetBlue_.mp4?v=2`,
  StudioBackgroundBouquetYellow: `${videos}StudioBackgroundBouquetYellow_.mp4?v=2`,
  StudioBackgroundPotion: `${videos}StudioBackgroundPotion_.mp4`,
  StudioBackgroundFirework01: `${videos}StudioBackgroundFirework_01_no_buns_.mp4`,
  StudioBackgroundFireglowOrb: `${videos}StudioBackgroundFireglowOrb_.mp4?v=1`,
} as const;
