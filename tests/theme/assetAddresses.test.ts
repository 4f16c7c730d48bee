import { DOMAIN } from '@/theme/assetFolders';
import {
  IMG,
  IMG_CHALLENGE,
  IMG_ICON,
  IMG_LEAGUES,
  IMG_PERSONALIZE,
  IMG_SHOP,
  TEXTURE,
} from '@/theme/pictures';
import { VID_STUDIO } from '@/theme/videos';

it.each([
  [IMG_ICON.icon(IMG.TOAST_CHECK), 'icons/187.webp'],
  [IMG_PERSONALIZE.room('room_01', 'aurora', '1'), 'ilsen/rooms/room_01_aurora_1-6.webp'],
  [IMG_PERSONALIZE.roomProgress(3), 'oka-images/personalize/ProgressRoom_3-6.webp'],
  [
    IMG_PERSONALIZE.outfitSeparatePreview('a b/c'),
    'ilsen/outfits/outfit_separates/a b/c/outfitcolor-01.webp',
  ],
  [IMG_LEAGUES.gem(0), 'oka-images/webp/gems/league-0.webp'],
  [IMG_CHALLENGE.challengeIcon('x1'), 'oka-badges/Challenges/x1/Default.webp'],
  [IMG_SHOP.CurrencyToken, 'oka-images/webp/shop/CurrencyToken.webp'],
  [VID_STUDIO.StudioBackgroundBouquet, 'oka-videos/StudioBackgroundBouquet_.mp4?v=2'],
  [TEXTURE.buttonBackground('PrimaryDark'), 'texture/paperPrimaryDark.webp'],
])('%s', (address, path) => {
  expect(address).toBe(`${DOMAIN}/design/${path}`);
});
