/*
 * Connects the names used in picture addresses with the functions that draw them. The tables hold
 * functions and not finished markup, so a picture is drawn only when its entry is called. An entry
 * is either a bare function for a 200 by 200 square or a tuple that adds width and height, and a
 * reader of a table must handle both forms. The keys are parts of addresses, so renaming one
 * changes which address finds the picture, even where the spelling looks uneven. Several names
 * share one drawing, and a few entries fetch theirs from another table.
 */
import { fade, glow, gradient } from '../scenes/svg/paints';
import { box, ellipse, line, place, shape } from '../scenes/svg/shapes';
import {
  drawAppIcon,
  drawAvatarMaker,
  drawBarGraph,
  drawBubble,
  drawCalendar,
  drawCelebration,
  drawContactBook,
  drawConversation,
  drawEvent,
  drawFriends,
  drawGlassesSign,
  drawGoldenHour,
  drawGoldenHourSign,
  drawInviteFriend,
  drawLevels,
  drawListening,
  drawLogo,
  drawMail,
  drawNothingHere,
  drawPledge,
  drawPlus,
  drawPractice,
  drawSaxWithChat,
  drawShirt,
  drawSparkleSign,
  drawStudioScene,
  drawTeam,
  drawThanks,
  drawWorkInProgress,
} from './illustrations';
import {
  drawBouquet,
  drawEmptyShelf,
  drawFireglowOrb,
  drawFirework,
  drawOneToken,
  drawPotion,
  drawStagePass,
  drawStreakFreeze,
  drawTokenPile,
} from './items';
import { drawLeagueIntro, drawZone } from './leagues';
import { BOLT, circle, HEART, INK, NOTE, SPARKLE, solid, star } from './motifs';
import { CAST, drawBust } from './people';
import {
  drawBell,
  drawBolt,
  drawCactus,
  drawCake,
  drawCheck,
  drawClap,
  drawGiftHeart,
  drawHeadphones,
  drawLock,
  drawLotus,
  drawMegaphone,
  drawMeter,
  drawMicrophone,
  drawNote,
  drawPlayButton,
  drawSmallGiftHeart,
  drawSmiley,
  drawSprout,
  drawStar,
  drawTeleport,
  drawWave,
  drawWrench,
} from './signs';
import {
  drawAurora,
  drawBlur,
  drawClipSign,
  drawDawn,
  drawGold,
  drawHiddenFace,
  drawSpotlight,
  drawSquiggle,
  drawWorkTexture,
} from './textures';
import { drawChest, drawFlags, drawKey, drawMap, drawTopTen } from './treasures';

/** A drawing, with its width and height unless it is a square of 200. */
export type Named = (() => string) | readonly [draw: () => string, width: number, height: number];

/**
 * The body and the leaf are separate shapes in the same flat colour, so the caller only has to
 * pick one that stands out from the background.
 */
const drawApple = (color: string) =>
  shape(
    'M100 58C84 44 60 46 46 62 26 86 36 140 64 168 78 182 88 172 100 172S122 182 136 168C150 154 158 140 162 126 140 118 134 84 160 68 146 46 116 44 100 58Z',
    color,
  ) + shape('M100 50Q98 24 124 14 128 40 100 50Z', color);

/**
 * Four stroked arcs that meet at their ends: the yellow one starts where the red one does, the
 * green one continues from yellow and the blue one from green, before it turns inwards along y
 * 100. The empty defaults only satisfy the type checker, since each row has both values.
 */
const drawGoogle = () =>
  [
    ['M46.900 76.500A64 64 0 0 1 145 54.700', '#ea4335'],
    ['M46.900 76.500A64 64 0 0 0 46.900 123.500', '#fbbc05'],
    ['M46.900 123.500A64 64 0 0 0 141 149', '#34a853'],
    ['M141 149A64 64 0 0 0 164 100H104', '#4285f4'],
  ]
    .map(([path = '', color = '']) => `<path d="${path}" fill="none" stroke="${color}" stroke-width="27"/>`)
    .join('');

/**
 * The bolt is 100 high, so 1.9 makes it 190 and leaves 5 units above and below in the square. It
 * is declared ahead of SIGNS because that table reads the constant while it is being built.
 */
const drawSmallBolt = () => place([100, 100], solid(BOLT, INK.gold, 5), 0, 1.9);

/** Pictures at "/design/oka-images/webp/{name}.webp" and in its "shop" folder. */
export const SIGNS: Readonly<Record<string, Named>> = {
  // Items
  'shop/CurrencyToken': drawOneToken,
  'shop/CurrencyTokenGroup': drawTokenPile,
  'shop/empty_shelf': drawEmptyShelf,
  'shop/item_streak_saver': drawStreakFreeze,
  'shop/item_flowers': () => drawBouquet(INK.ruby, INK.sand),
  'shop/item_bouquet_pink': () => drawBouquet(INK.rose, INK.lilac),
  'shop/item_bouquet_yellow': () => drawBouquet('#f7c948', INK.sand),
  'shop/item_bouquet_blue': () => drawBouquet(INK.blue, INK.mist),
  'shop/item_potion': drawPotion,
  'shop/item_stage_pass': drawStagePass,
  'shop/item_firework': drawFirework,
  'shop/item_fireglow_orb': drawFireglowOrb,
  // Named functions take no arguments, so a drawing that needs some is wrapped in an arrow
  // function. Those that need none are listed directly.
  ChestOpened: () => drawChest(1),
  'shop/chest_bronze': () => drawChest(1, 'bronze'),
  'shop/chest_silver': () => drawChest(1, 'silver'),
  'shop/chest_gold': () => drawChest(1, 'gold'),
  // The same call as for ChestOpened, so both names show the same chest.
  TreasureOpenedYellowGlow: () => drawChest(1),

  // Studios
  MeterCheck: () => drawMeter(0.25, '#2694ff', place([0, 0], drawCheck('#2694ff'))),
  // A star with five tips reaches 46 above its centre but only about 37 below it. Placing it 2
  // lower makes it look more central.
  MeterStar: () => drawMeter(1, INK.amber, place([0, 2], solid(star(5, 46, 21), INK.gold, 3))),
  // At 0.92 the bolt reaches 46 units up and down, as far as the tips of the star in MeterStar.
  MeterPowerUp: () => drawMeter(0.7, INK.leaf, place([0, 0], solid(BOLT, INK.leaf, 3), 0, 0.92)),
  Microphone: drawMicrophone,
  AudioHeadphones: drawHeadphones,
  Headphones: drawListening,
  AudioWave: () => drawWave([36, 84, 132, 96, 168, 120, 72, 40], INK.violet),
  WaveSound: () => drawWave([60, 120, 180, 110, 50], INK.blue),
  Clap: drawClap,
  ReminderBell: drawBell,
  GiftHeart: drawGiftHeart,
  GiftHeartFilled: drawSmallGiftHeart,
  Smiley: drawSmiley,
  Teleport: drawTeleport,
  Playbutton: () => drawPlayButton(false),
  // Shares its function with Playbutton, and only the flag tells the two apart.
  Stopbutton: () => drawPlayButton(true),
  Spotlight: [drawSpotlight, 400, 500],

  // First steps, friends and groups
  Background: [drawDawn, 400, 800],
  LogoGoogle: drawGoogle,
  LogoApple: () => drawApple('#202026'),
  // White, so it needs a dark background to be visible. The two other entries with this logo use
  // the same near-black and look identical.
  AppleDark: () => drawApple('#ffffff'),
  AppleLogo: () => drawApple('#202026'),
  'make-music-friends': [drawFriends, 300, 200],
  InviteFriend: drawInviteFriend,
  'contact-book': drawContactBook,
  InvitationsMail: [drawMail, 400, 190],
  CreateYourAvatar: drawAvatarMaker,
  'lets-practice': () => drawPractice('violin', 'ben', INK.rain),
  OnboardFlowers: drawThanks,
  SaxGirlStatic: () => drawPractice('saxophone', 'ana', INK.rose),
  Conversation: drawConversation,
  Megaphone: drawMegaphone,
  SaxWithChat: drawSaxWithChat,
  // The shaft and the head are two parts of one path and so share a stroke. The shaft stops at x
  // 160, just short of the tip at 162, so that its thick end doesn't stick out.
  ReplyArrow: () => line('M44 40V84Q44 124 84 124H160M124 86L162 124 124 162', INK.steel, 16),
  'share-arrow': () => line('M36 160Q40 84 150 84M112 42L156 84 112 126', '#3b3c43', 18),
  BubbleShape: () => drawBubble([16, 22], 168, 124, '#ffffff', true),

  // The editors of avatar and room
  CustomLobbyAvatar: () => drawBust(CAST.ana, [100, 148], 0.78),
  LockSimple: drawLock,
  // The spread makes a copy with another hairstyle, so the entry in CAST stays as it is for the
  // other pictures.
  AvatarCategoryBody: () => drawBust({ ...CAST.cleo, hairStyle: 'hairstyle_07' }, [100, 132], 0.72),
  // The note is handed over as finished markup, already placed and scaled for the chest of the
  // shirt.
  AvatarCategoryOutfit: () => drawShirt(INK.violet, place([100, 124], shape(NOTE, '#ffffff'), 0, 0.6)),
  AvatarCategoryAccessories: drawGlassesSign,

  // Progress
  lotus: drawLotus,
  Cactus: drawCactus,
  RiseZone: [() => drawZone(true), 600, 60],
  FallZone: [() => drawZone(false), 600, 60],
  LevelLightning: [drawLevels, 400, 140],
  Lightning: drawBolt,
  LightningIcon: drawSmallBolt,
  LightningToast: drawSmallBolt,
  LeagueIntro: [drawLeagueIntro, 400, 200],
  VerticalBarGraph: drawBarGraph,
  GradientGold: [drawGold, 400, 40],
  aurora: [drawAurora, 400, 860],

  // Challenges, quests and the golden hour
  ChallengeFlags: [drawFlags, 400, 180],
  ChallengeTop10: [drawTopTen, 300, 64],
  SparkleGradient: drawSparkleSign,
  Key: drawKey,
  QuestSample: drawMap,
  QuestPledge: drawPledge,
  QuestCreateTeam: () => drawTeam(false),
  // The same function as for QuestCreateTeam, with the flag set.
  QuestJoinTeam: () => drawTeam(true),
  event_golden_hour_hero: drawGoldenHour,
  event_golden_hour_small: drawGoldenHourSign,

  // Marks
  LogoMark: () => drawLogo('#1170c8'),
  'misc/virelappicon': drawAppIcon,
  // Ten tips with radii as close as 92 and 72 give a badge with a serrated rim and not a pointed
  // star. It spans 8 to 192 in height, and the check mark is added after it so that it lies on
  // top.
  UserTypeBadgeFellow: () =>
    place([100, 100], solid(star(10, 92, 72), INK.blue, 4)) + place([100, 100], drawCheck('#ffffff'), 0, 1.2),
  star_emoji: () => drawStar(),
  DoodleSeparator: [drawSquiggle, 400, 40],
  HomeAdd: drawPlus,
  Wrench: drawWrench,
  MusicNote: () => drawNote('#8f8bff'),
  Sprout: drawSprout,
  Cake: drawCake,
  blurred_pfp: drawHiddenFace,

  // Backgrounds
  PhotoBlur: [
    () => ellipse([60, 40], 220, 160, glow('#ffffff', 0.5)) + box([0, 0], 400, 300, fade('#ffffff', 'top')),
    400,
    300,
  ],
  HeaderBlur: [
    () =>
      drawBlur(400, 300, '#e6dcff', '#cfe6ff', [
        [70, 40, 240, '#ffc4e4'],
        [340, 90, 220, '#a9d5ff'],
      ]) + box([0, 0], 400, 300, fade('#f3f1f1', 'top')),
    400,
    300,
  ],
  Piece_Dark: [() => drawWorkTexture('piece', true), 400, 400],
  Piece_Light: [() => drawWorkTexture('piece', false), 400, 400],
  Technique_Dark: [() => drawWorkTexture('technique', true), 400, 400],
  Technique_Light: [() => drawWorkTexture('technique', false), 400, 400],
  RecordGrain: [() => drawClipSign('piece'), 400, 400],
  UnknownGrain: [() => drawClipSign('unknown'), 400, 400],
};

/** Pictures at "/design/illus/{name}.webp". */
export const ILLUSTRATIONS: Readonly<Record<string, Named>> = {
  illu_studio: [drawStudioScene, 300, 200],
  illu_wip: [drawWorkInProgress, 300, 200],
  illu_event: [drawEvent, 300, 200],
  illu_empty: [drawNothingHere, 300, 200],
  illu_celebrate: [drawCelebration, 300, 200],
  illu_cal: [drawCalendar, 300, 200],
  uxJamGradient: [
    () =>
      drawBlur(400, 400, '#ff99d1', '#fea451', [
        [300, 90, 240, '#fbd76e'],
        [60, 340, 220, '#a96ec8', 0.7],
      ]),
    400,
    400,
  ],
};

/**
 * The rounded square spans 4 to 196 and `sign` is simply appended, so it lies on top. It has to be
 * finished markup in the coordinates of the same 200 by 200 square, and it isn't clipped to the
 * tile.
 */
const drawBrandTile = (from: string, to: string, sign: string) =>
  shape(
    'M44 4H156Q196 4 196 44V156Q196 196 156 196H44Q4 196 4 156V44Q4 4 44 4Z',
    gradient(from, to, 'slant'),
  ) + sign;

/**
 * A closed outline that is stroked and not filled. The coordinates are those of the whole tile and
 * not centred on 0 0, so scaling it also moves it, unless the placement makes up for that.
 */
const drawPhoneSign = (color: string) =>
  line('M64 62Q56 120 138 140L150 122 128 106 116 116Q94 108 88 84L98 74 86 52Z', color, 11);

/** Pictures at "/design/oka-share/Share{name}.png". */
export const SHARE_SIGNS: Readonly<Record<string, () => string>> = {
  // The bubble and its tail are one path: the curve breaks off at 84 142, runs to the tip at 56
  // 158 and returns at 62 132, so no seam shows.
  Text: () =>
    drawBrandTile(
      '#7be08a',
      '#2fae5a',
      shape(
        'M100 52C140 52 160 74 160 98S140 144 100 144Q92 144 84 142L56 158 62 132Q40 118 40 98C40 74 60 52 100 52Z',
        '#ffffff',
      ),
    ),
  // The arc takes the long way round and leaves a gap at the lower left, which the two straight
  // lines close as a tail. The handset shrinks to 0.96, and the offset of 4 2 keeps its middle
  // close to that of the tile: 100 * 0.96 + 4 = 100 across and 98 down.
  WhatsApp: () =>
    drawBrandTile(
      '#5fe07d',
      '#1fa855',
      line('M42 158L52 126A58 58 0 1 1 76 148Z', '#ffffff', 11) +
        place([4, 2], drawPhoneSign('#ffffff'), 0, 0.96),
    ),
  // The frame and the ring share a stroke of 11, so they should be changed together. The dot is
  // filled and fits between the ring and the frame's upper right corner.
  Instagram: () =>
    drawBrandTile(
      '#feb84f',
      '#c32aa3',
      line('M70 46H130Q154 46 154 70V130Q154 154 130 154H70Q46 154 46 130V70Q46 46 70 46Z', '#ffffff', 11) +
        line(circle([100, 100], 25), '#ffffff', 11) +
        ellipse([133, 67], 7, 7, '#ffffff'),
    ),
  Twitter: () => drawBrandTile('#3b3c43', '#101012', line('M58 54L142 146M142 54L58 146', '#ffffff', 17)),
  // The hook with its stem and the crossbar are two parts of one path, so they are stroked
  // together and their crossing shows no seam.
  Facebook: () =>
    drawBrandTile('#4e93f5', '#1b62cf', line('M132 56H118Q100 56 100 76V170M72 106H128', '#ffffff', 20)),
};

/** Pictures at "/design/icons/{number}.webp". */
export const NUMBERED: Readonly<Record<string, () => string>> = {
  // The dot's radius of 11 makes it slightly wider than the bar, whose stroke is 20. JavaScript
  // lists whole-number keys in ascending order, so a loop over this table starts at 102 and not
  // here.
  258: () =>
    shape(circle([100, 100], 86), INK.fire) +
    line('M100 56V108', '#ffffff', 20) +
    ellipse([100, 140], 11, 11, '#ffffff'),
  187: () => shape(circle([100, 100], 86), INK.leaf) + place([100, 100], drawCheck('#ffffff'), 0, 1.3),
  // The shaft begins at x 40, a little inside the tip at 36, so that its thick end doesn't show
  // beyond the point.
  102: () => line('M84 44L36 92 84 140M40 92H120Q164 92 164 140V156', '#73757d', 16),
  // Looked up when drawn, by a key that the Record type doesn't check. If the key is renamed in
  // SHARE_SIGNS, this becomes an empty drawing and not a type error.
  128: () => SHARE_SIGNS.Instagram?.() ?? '',
  157: () => SHARE_SIGNS.Twitter?.() ?? '',
  176: () => line('M128 38L66 100 128 162', '#3b3c43', 18),
  // The cup, its handle and the two strokes above it are parts of one path. All of it is white, so
  // it only shows on a coloured background.
  212: () =>
    line(
      'M44 74H136V122Q136 156 102 156H78Q44 156 44 122ZM136 86H150Q168 86 168 104T150 122H136M74 28V50M106 28V50',
      '#ffffff',
      12,
    ),
  221: () => drawWave([90, 160, 120, 60], INK.blue),
};

/** Pictures at "/design/oka-images/{folder}/{name}". */
export const FURTHER: Readonly<Record<string, Named>> = {
  'dashboard/yes-gradient': [
    () =>
      ellipse([200, 0], 280, 110, glow('#a96ec8', 0.9)) + ellipse([330, 0], 180, 90, glow('#40b5dd', 0.8)),
    400,
    120,
  ],
  'personalize/KestoTee': () =>
    drawShirt(
      '#202026',
      place([100, 118], shape(SPARKLE, INK.gold)) + place([128, 146], shape(HEART, INK.rose), 0, 0.3),
    ),
};
