import { DEFAULT_VECTORS } from '@/data/scenes/contract/vectors';
import {
  chooseStyle,
  startEdits,
  toConfiguration,
  toVector,
} from '@/features/personalize/avatar/avatarEdits';
import { getSectionStyles } from '@/features/personalize/avatar/getSectionStyles';

const WHITE = '#F3F1F1';
const inFullSet = startEdits(DEFAULT_VECTORS.vectorAvatar);
const inSeparates = startEdits(DEFAULT_VECTORS.vectorAvatar, {
  outfitTop: 'top_02',
  outfitTopColor: '#A96EC8',
  outfitBottom: 'bottom_01',
  outfitShoes: 'shoes_04',
});

test.each([
  [
    'a top replaces a full set and adds the missing pieces',
    { ...inFullSet, ...chooseStyle.outfitTop('top_02', inFullSet) },
    {
      outfitTop: 'top_02',
      outfitTopColor: WHITE,
      outfitBottom: 'bottom_01',
      outfitBottomColor: WHITE,
      outfitShoes: 'shoes_03',
    },
  ],
  [
    'so do shoes',
    { ...inFullSet, ...chooseStyle.outfitShoes('shoes_04', inFullSet) },
    {
      outfitTop: 'top_02',
      outfitTopColor: WHITE,
      outfitBottom: 'bottom_01',
      outfitBottomColor: WHITE,
      outfitShoes: 'shoes_04',
    },
  ],
  [
    'a bottom leaves top and shoes as they are',
    { ...inSeparates, ...chooseStyle.outfitBottom('bottom_03', inSeparates) },
    {
      outfitTop: 'top_02',
      outfitTopColor: '#A96EC8',
      outfitBottom: 'bottom_03',
      outfitBottomColor: WHITE,
      outfitShoes: 'shoes_04',
    },
  ],
  [
    'a full set has no colours',
    { ...inSeparates, ...chooseStyle.outfit('outfit_portland') },
    { outfitTop: 'outfit_portland', outfitBottom: 'outfit_portland', outfitShoes: 'outfit_portland' },
  ],
])('%s', (_name, edits, worn) => {
  const { body, skinTone, hairStyle, hairColor, ...clothes } = toConfiguration(edits);
  expect(clothes).toEqual(worn);
  expect([body, skinTone, hairStyle, hairColor]).toEqual([
    'body_01',
    'skintone_04',
    'hairstyle_01',
    'haircolor_03',
  ]);
});

test('without an accessory, the configuration has none and the vector an empty string', () => {
  const bare = { ...inFullSet, ...chooseStyle.accessories('') };
  expect(toConfiguration(bare)).not.toHaveProperty('accessory');
  expect(toVector(bare, DEFAULT_VECTORS.vectorAvatar, 'cello')).toEqual([
    'v1',
    'cello',
    ...DEFAULT_VECTORS.vectorAvatar.slice(2, 8),
    '',
  ]);
});

test('owned pieces are listed once in their sections, and the special hair separately', () => {
  const owned = ['top_player1', 'top_02', 'headphones', 'hairstyle_15', 'outfit_spring_cleaning_2025_hoodie'];
  expect(getSectionStyles('outfitTop', owned).styles).toEqual(['top_02', 'top_player1']);
  expect(getSectionStyles('accessories', owned).styles).toEqual(['glasses', 'headphones']);
  expect(getSectionStyles('outfit', owned).styles).toContain('outfit_spring_cleaning_2025_hoodie');
  expect(getSectionStyles('hair', owned)).toMatchObject({
    styles: expect.not.arrayContaining(['hairstyle_15']),
    specialEdition: 'hairstyle_15',
  });
});
