/*
 * Builds the full addresses of the app's pictures, grouped by the part of the app they belong to.
 * Fixed pictures are strings put together once at load; those that depend on an id, step or colour
 * are functions that put their arguments into the file name unchanged. An unknown argument
 * therefore gives an address without a file, not an error. `IMG` differs from the other groups: it
 * holds numeric ids, which `IMG_ICON.icon` can turn into addresses.
 */
import { assetFolders } from './assetFolders';

/**
 * Each folder already ends in a slash, so file names are joined to it directly.
 */
const {
  illustrations,
  webp,
  challengeBadges,
  rings,
  icons,
  shop,
  avatars,
  personalize,
  videos,
  share,
  instruments,
  images,
  textures,
} = assetFolders;

/**
 * File names are the keys in small letters after `illu_`: `CAL` is `illu_cal.webp`.
 */
export const ILLU = {
  STUDIO: `${illustrations}illu_studio.webp`,
  WIP: `${illustrations}illu_wip.webp`,
  EVENT: `${illustrations}illu_event.webp`,
  EMPTY: `${illustrations}illu_empty.webp`,
  CELEBRATE: `${illustrations}illu_celebrate.webp`,
  CAL: `${illustrations}illu_cal.webp`,
} as const;

/** Ids of the picture icons drawn with `OKA.Icon`. */
export const IMG = {
  WARNING_CIRCLE: 258,
  TOAST_CHECK: 187,
  REPLY: 102,
  INSTA: 128,
  TWITTER: 157,
  PREVIOUS: 176,
  COFFEE_WHITE: 212,
  BARS_PLAYING: 221,
} as const;

/**
 * One picture for each category of the avatar editor.
 */
export const IMG_AVATAR_CUSTOMIZATION = {
  Body: `${webp}AvatarCategoryBody.webp`,
  Outfit: `${webp}AvatarCategoryOutfit.webp`,
  Accessories: `${webp}AvatarCategoryAccessories.webp`,
} as const;

/**
 * The fixed pictures lie in `webp`, the icons of single challenges among the challenge badges.
 */
export const IMG_CHALLENGE = {
  ChallengeFlags: `${webp}ChallengeFlags.webp`,
  ChallengeTop10: `${webp}ChallengeTop10.webp`,
  SparkleGradient: `${webp}SparkleGradient.webp`,
  // Each challenge has a folder of its own, named by its id, so "abc" gives `abc/Default.webp`.
  challengeIcon: (id: string) => `${challengeBadges}${id}/Default.webp`,
} as const;

/**
 * The two small rings show the states without progress and with full progress; they are PNGs from
 * the `rings` folder.
 */
export const IMG_DASHBOARD = {
  VerticalBarGraph: `${webp}VerticalBarGraph.webp`,
  LogoMark: `${webp}LogoMark.webp`,
  ProgressRingNoneSmall: `${rings}ring_sm_none.png`,
  ProgressRingCompleteSmall: `${rings}ring_sm_complete.png`,
} as const;

/**
 * File names mix two styles, as in `ReplyArrow.webp` and `share-arrow.webp`, so copy them exactly.
 */
export const IMG_GROUPS = {
  ReplyArrow: `${webp}ReplyArrow.webp`,
  ShareArrow: `${webp}share-arrow.webp`,
  SaxWithChat: `${webp}SaxWithChat.webp`,
} as const;

export const IMG_ICON = {
  // `icon(IMG.TOAST_CHECK)` gives `187.webp` in the `icons` folder.
  icon: (id: number) => `${icons}${id}.webp`,
  // A WebP from the general folder; `IMG_WIDGET.instrument` gives a PNG from another folder for
  // the same tag.
  instrument: (tag: string) => `${webp}${tag}.webp`,
  VirelFellowBadge: `${webp}UserTypeBadgeFellow.webp`,
} as const;

/**
 * Several files are named differently from their keys: `ItemStreakFreeze` is
 * `item_streak_saver.webp` and `ItemBouquet` is `item_flowers.webp`. `ChestOpened` is the one
 * picture here that doesn't come from `shop`.
 */
export const IMG_INVENTORY = {
  ItemStreakFreeze: `${shop}item_streak_saver.webp`,
  ItemBouquet: `${shop}item_flowers.webp`,
  ItemPinkBouquet: `${shop}item_bouquet_pink.webp`,
  ItemYellowBouquet: `${shop}item_bouquet_yellow.webp`,
  ItemBlueBouquet: `${shop}item_bouquet_blue.webp`,
  ItemXpPotion: `${shop}item_potion.webp`,
  ItemStagePass: `${shop}item_stage_pass.webp`,
  ItemFirework: `${shop}item_firework.webp`,
  ItemFireglowOrb: `${shop}item_fireglow_orb.webp`,
  ChestOpened: `${webp}ChestOpened.webp`,
} as const;

/**
 * `gem(3)` gives `gems/league-3.webp`, below the `webp` folder.
 */
export const IMG_LEAGUES = {
  ZenMode: `${webp}lotus.webp`,
  Cactus: `${webp}Cactus.webp`,
  RiseZone: `${webp}RiseZone.webp`,
  FallZone: `${webp}FallZone.webp`,
  /** League 0 means no league. */
  gem: (league: number) => `${webp}gems/league-${league}.webp`,
} as const;

/**
 * `LevelLightningMed` is `Lightning.webp`, a different file from `LightningIcon.webp`.
 */
export const IMG_LEVEL = {
  LevelLightning: `${webp}LevelLightning.webp`,
  LevelLightningMed: `${webp}Lightning.webp`,
  LightningIcon: `${webp}LightningIcon.webp`,
  LeagueIntro: `${webp}LeagueIntro.webp`,
} as const;

/**
 * Keys tell what a picture is for and the file name what it shows: `FindFriends` is
 * `contact-book.webp`.
 */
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

/** `step` is a room's upgrade step, "1" to "6". */
export const IMG_PERSONALIZE = {
  CustomizeAvatarM: `${webp}CustomLobbyAvatar.webp`,
  CustomizeAvatarF: `${webp}CustomLobbyAvatar.webp`,
  CustomizeRoom: `${webp}CustomizeLobbyRoom.webp`,
  KestoTee: `${personalize}KestoTee.png`,
  RoomRays: `${personalize}RoomRays.webp`,
  LockSimple: `${webp}LockSimple.webp`,
  // The number 1 and the string "01" lead to different files, so `n` must be written just as in
  // the file name.
  roomColorOption: (n: number | string) => `${webp}room-colors/roomcolor-${n}.webp`,
  // The `-6` is a fixed part of the name: step 3 gives `ProgressRoom_3-6.webp`.
  roomProgress: (step: number | string) => `${personalize}ProgressRoom_${step}-6.webp`,
  // One folder for each style, with one file for each colour in it.
  hairstyleSelect: (style: string, color: string) => `${avatars}hairstyles/${style}/${color}.webp`,
  bodySelect: (id: string) => `${avatars}bodies/${id}.webp`,
  accessory: (id: string) => `${avatars}accessories/${id}.webp`,
  // Shows the outfit in its colour 01, whatever colours the folder holds.
  outfit: (id: string) => `${avatars}outfits/${id}/outfitcolor-01.webp`,
  // The id names a file here but a folder in `outfitSeparatePreview`: "abc" gives `abc.webp` here
  // and `abc/outfitcolor-01.webp` there.
  outfitSeparate: (id: string) => `${avatars}outfits/outfit_separates/${id}.webp`,
  outfitSeparatePreview: (id: string) => `${avatars}outfits/outfit_separates/${id}/outfitcolor-01.webp`,
  // `room` and `theme` are both strings, so the compiler won't notice when they are swapped. Room
  // "a", theme "b" and step 2 give `a_b_2-6.webp`.
  room: (room: string, theme: string, step: number | string) =>
    `${avatars}rooms/${room}_${theme}_${step}-6.webp`,
  // Stage rooms share the folder of the other rooms but have neither theme nor step.
  stageRoom: (id: string) => `${avatars}rooms/stage-${id}.webp`,
} as const;

/**
 * `QuestTeamIntro` shows `Key.webp`; the other files carry the word Quest.
 */
export const IMG_QUESTS = {
  QuestTeamIntro: `${webp}Key.webp`,
  QuestFTESample: `${webp}QuestSample.webp`,
  QuestPledge: `${webp}QuestPledge.webp`,
  QuestCreateTeam: `${webp}QuestCreateTeam.webp`,
  QuestJoinTeam: `${webp}QuestJoinTeam.webp`,
} as const;

/**
 * The placeholder lies beside its video in `videos` and differs only in the extension.
 */
export const IMG_REWARDS = {
  TreasureOpened: `${webp}TreasureOpenedYellowGlow.webp`,
  TreasureOpening: `${videos}ChestOpening_.mp4`,
  TreasureOpeningPlaceholder: `${videos}ChestOpening_.webp`,
} as const;

export const IMG_SCHEDULED_EVENTS = {
  GoldenHourHero: `${webp}event_golden_hour_hero.webp`,
  GoldenHourIcon: `${webp}event_golden_hour_small.webp`,
} as const;

export const IMG_SHARE = {
  /** Preview picture of shared links. */
  VirelBanner: `${share}VirelBanner.png`,
  // "Mail" gives `ShareMail.png`.
  socialIcon: (name: string) => `${share}Share${name}.png`,
} as const;

export const IMG_SHOP = {
  CurrencyToken: `${shop}CurrencyToken.webp`,
  CurrencyTokenGroup: `${shop}CurrencyTokenGroup.webp`,
  EmptyShelf: `${shop}empty_shelf.webp`,
} as const;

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

/**
 * `VirelAvatar` lies one folder deeper, in `misc`, and `AppleLogo` is a PNG.
 */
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

export const IMG_WIDGET = {
  instrument: (tag: string) => `${instruments}${tag}.png`,
} as const;

/**
 * The mask comes from `images`, the parent folder of `webp`.
 */
export const IMG_YEAR_SUMMARY = {
  AuroraBackground: `${webp}aurora.webp`,
  AuroraMask: `${images}dashboard/yes-gradient.png`,
} as const;

/**
 * Fixed textures come from `webp` and `illustrations`, the numbered and named ones from
 * `textures`.
 */
export const TEXTURE = {
  BLUE: `${webp}Piece_Dark.webp`,
  GREEN: `${webp}Technique_Dark.webp`,
  BLUE_LT: `${webp}Piece_Light.webp`,
  GREEN_LT: `${webp}Technique_Light.webp`,
  JAM_GRADIENT: `${illustrations}uxJamGradient.webp`,
  RECORD: `${webp}RecordGrain.webp`,
  UNKNOWN: `${webp}UnknownGrain.webp`,
  /** In these three, `n` is the index of a profile colour. */
  profileGradient: (n: number) => `${textures}grad-bkgd-${n}.webp`,
  // Index 2 gives `grad-border-2.webp`, beside `grad-bkgd-2.webp` for the gradient and
  // `grad-circle-2.webp` for the option.
  selectedThemeBorder: (n: number) => `${textures}grad-border-${n}.webp`,
  themeSelectOption: (n: number) => `${textures}grad-circle-${n}.webp`,
  /** `texture` is the `Texture` of a button palette. */
  buttonBackground: (texture: string) => `${textures}paper${texture}.webp`,
} as const;
