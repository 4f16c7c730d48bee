/*
 * Holds the onboarding pictures, all from the webp folder. A file's name cannot be worked out from
 * its key: PersonWaving is SaxGirlStatic.webp, LogoAppleDark is AppleDark.webp and
 * InvitationsEnvelope is InvitationsMail.webp, so a file has to be looked up here.
 */
import { assetFolders } from './assetFolders';

const { webp } = assetFolders;

export const IMG_ONBOARD = {
  MakeFriends: `${webp}make-music-friends.webp`,
  Background: `${webp}Background.webp`,
  LogoGoogle: `${webp}LogoGoogle.webp`,
  LogoApple: `${webp}LogoApple.webp`,
  LogoAppleDark: `${webp}AppleDark.webp`,
  ReminderBell: `${webp}ReminderBell.webp`,
  FriendInvite: `${webp}InviteFriend.webp`,
  FindFriends: `${webp}contact-book.webp`,
  InvitationsEnvelope: `${webp}InvitationsMail.webp`,
  CreateYourAvatar: `${webp}CreateYourAvatar.webp`,
  LetsPractice: `${webp}lets-practice.webp`,
  OnboardFlowers: `${webp}OnboardFlowers.webp`,
  Headphones: `${webp}Headphones.webp`,
  PersonWaving: `${webp}SaxGirlStatic.webp`,
  Conversation: `${webp}Conversation.webp`,
  Megaphone: `${webp}Megaphone.webp`,
} as const;
