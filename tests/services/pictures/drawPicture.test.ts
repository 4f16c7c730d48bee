import { ALL_INSTRUMENTS, INSTRUMENTS_MAP } from '@/data/users/contract/instruments';
import { DOMAIN } from '@/theme/assetFolders';
import {
  ILLU,
  IMG,
  IMG_AVATAR_CUSTOMIZATION,
  IMG_CHALLENGE,
  IMG_DASHBOARD,
  IMG_GROUPS,
  IMG_ICON,
  IMG_INVENTORY,
  IMG_LEAGUES,
  IMG_LEVEL,
  IMG_ONBOARD,
  IMG_PERSONALIZE,
  IMG_QUESTS,
  IMG_REWARDS,
  IMG_SCHEDULED_EVENTS,
  IMG_SHARE,
  IMG_SHOP,
  IMG_STUDIO,
  IMG_SYSTEM,
  IMG_WIDGET,
  IMG_YEAR_SUMMARY,
  TEXTURE,
} from '@/theme/pictures';
import { VID_ONBOARD, VID_STUDIO } from '@/theme/videos';
import { drawPicture } from '../../../services/pictures/drawPicture';
import { seedCommunity } from '../../../services/seed/seedCommunity';

const TABLES = [
  ILLU,
  IMG_AVATAR_CUSTOMIZATION,
  IMG_CHALLENGE,
  IMG_DASHBOARD,
  IMG_GROUPS,
  IMG_ICON,
  IMG_INVENTORY,
  IMG_LEAGUES,
  IMG_LEVEL,
  IMG_ONBOARD,
  IMG_PERSONALIZE,
  IMG_QUESTS,
  IMG_REWARDS,
  IMG_SCHEDULED_EVENTS,
  IMG_SHARE,
  IMG_SHOP,
  IMG_STUDIO,
  IMG_SYSTEM,
  IMG_YEAR_SUMMARY,
  TEXTURE,
  VID_ONBOARD,
  VID_STUDIO,
];

const BUILT = [
  ...Object.values(IMG).map(IMG_ICON.icon),
  ...Object.keys(INSTRUMENTS_MAP).map(IMG_ICON.instrument),
  ...ALL_INSTRUMENTS.map(IMG_WIDGET.instrument),
  ...Array.from({ length: 11 }, (_, league) => IMG_LEAGUES.gem(league)),
  ...[1, 2, 3, 4, 5].flatMap((color) => [
    TEXTURE.profileGradient(color),
    TEXTURE.selectedThemeBorder(color),
    TEXTURE.themeSelectOption(color),
  ]),
  ...['Primary', 'PrimaryDark'].map(TEXTURE.buttonBackground),
  ...['Text', 'WhatsApp', 'Instagram', 'Twitter', 'Facebook'].map(IMG_SHARE.socialIcon),
  IMG_CHALLENGE.challengeIcon('long-evenings'),
  IMG_PERSONALIZE.roomProgress('3'),
  IMG_PERSONALIZE.room('room_zipper', 'aurora', '6'),
  IMG_PERSONALIZE.stageRoom('04'),
  IMG_PERSONALIZE.hairstyleSelect('hairstyle_03', 'haircolor_02'),
  IMG_PERSONALIZE.bodySelect('body_02'),
  IMG_PERSONALIZE.accessory('glasses'),
  IMG_PERSONALIZE.outfit('outfit_portland'),
  IMG_PERSONALIZE.outfitSeparate('bottom_03'),
  IMG_PERSONALIZE.outfitSeparatePreview('top_player1'),
  `${DOMAIN}/design/oka-badges/Streaks/streak30/Earned.webp`,
  `${DOMAIN}/design/oka-badges/Milestones/Star-on-the-Rise/Unearned.webp`,
];

const draw = (address: string) => drawPicture(new URL(address, DOMAIN).pathname);

const getMissing = (addresses: readonly string[]) =>
  addresses.filter((address) => {
    const file = draw(address);
    return (
      !file ||
      file.body.length === 0 ||
      /undefined|NaN/.test(file.type.startsWith('image') ? String(file.body) : '')
    );
  });

test('each URL that the app builds has a picture', () => {
  const fixed = TABLES.flatMap((table) => Object.values<unknown>(table)).filter(
    (entry): entry is string => typeof entry === 'string',
  );
  expect(getMissing([...fixed, ...BUILT])).toEqual([]);
});

test('each URL in the seeded community has a picture', () => {
  const stored = JSON.stringify(seedCommunity(new Date('2026-05-06T12:00:00Z')));
  const addresses = new Set(stored.match(/\/(?:pictures|design)\/[^" ]+/g));
  expect(addresses.size).toBeGreaterThan(100);
  expect(getMissing([...addresses])).toEqual([]);
});

test.each([
  '/design/icons/1.webp',
  '/design/oka-images/webp/constructor.webp',
  '/design/oka-videos/__proto__.mp4',
  '/index.html',
])('there is no picture for %s', (path) => expect(drawPicture(path)).toBeNull());
