/*
 * Addresses of the onboarding videos and the still pictures that stand in for them, all in
 * `videos`. A placeholder's file drops the underscore before the extension: `Confettis_.mp4` goes
 * with `Confettis.jpg`. `Stars` and `GiftDark` have no placeholder.
 */
import { assetFolders } from './assetFolders';

const { videos } = assetFolders;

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
