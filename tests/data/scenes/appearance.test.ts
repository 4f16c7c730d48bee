import { isCanonicalOutfitSeparate } from '@/data/scenes/contract/avatarStyles';
import { SceneSpecs } from '@/data/scenes/contract/SceneSpecs';
import {
  DEFAULT_VECTORS,
  defaultAvatarConfiguration,
  getValueFromVector,
  setValueToVector,
  setValueToVectorRoom,
  toVectorAvatar,
  toVectorRoom,
} from '@/data/scenes/contract/vectors';
import { isOutfitType } from '@/data/shop/contract/items';

const { vectorAvatar, vectorRoom } = DEFAULT_VECTORS;

test('incomplete stored vectors are filled with defaults', () => {
  expect(toVectorAvatar(undefined, 'violin')).toEqual(
    setValueToVector('violin', 'instrument', 'avatar', vectorAvatar),
  );
  expect(toVectorAvatar(['v1', 'cello', 'body_02'], 'violin')).toEqual([
    'v1',
    'cello',
    'body_02',
    ...vectorAvatar.slice(3),
  ]);
  expect(toVectorRoom([])).toEqual(vectorRoom);
  expect(toVectorRoom(['v1', 'room_03', 'sunset'])).toEqual(['v1', 'room_03', 'aurora', '1']);
  expect(toVectorRoom(['v1', 'room_02', 'bloom', 4])).toEqual(['v1', 'room_02', 'aurora', '4']);
});

test('a changed vector is a copy', () => {
  const before = [...vectorAvatar];
  const changed = setValueToVector('hairstyle_07', 'hairStyle', 'avatar', vectorAvatar);
  expect(getValueFromVector('hairStyle', 'avatar', changed)).toBe('hairstyle_07');
  expect(vectorAvatar).toEqual(before);
  expect(setValueToVectorRoom('room_04', '6', 'roomStyle', 'room', vectorRoom)).toEqual([
    'v1',
    'room_04',
    'aurora',
    '6',
  ]);
});

test('the URL of a scene contains everything that the page draws', () => {
  const avatarConfiguration = defaultAvatarConfiguration();
  const foyer = SceneSpecs.foyer.url({
    vectorAvatar,
    vectorRoom,
    avatarConfiguration,
    instrument: 'music',
    name: '',
  });
  expect(foyer).toMatch(
    new RegExp(
      '/v1/foyer\\?accessory=&avatarSchema=v2&body=body_01&hairColor=haircolor_03&hairStyle=hairstyle_01' +
        '&instrument=music&outfitBottom=outfit_urbanite&outfitShoes=outfit_urbanite&outfitTop=outfit_urbanite' +
        '&skinTone=skintone_04&vectorAvatar=v1%2Cmusic%2Cbody_01%2Cskintone_04%2Coutfit_urbanite%2Coutfitcolor_01' +
        '%2Chairstyle_01%2Chaircolor_03%2C&vectorRoom=v1%2Croom_01%2Caurora%2C1$',
    ),
  );
  expect(SceneSpecs.person.url({ vectorAvatar })).toMatch(/\/v1\/neutral\?vectorAvatar=[^&]*$/);
  expect(SceneSpecs.person.url({ vectorAvatar, avatarConfiguration: {} })).toContain(
    'avatarSchema=v2&orbit=true&',
  );
  expect(SceneSpecs.room.url({ vectorAvatar, isPerformance: true, withStars: true })).toMatch(
    /\?background=Transparent&isPerformance=true&vectorAvatar=.*&withBackgroundStars=true$/,
  );
});

test.each([
  ['top_07', true, true],
  ['top_08', false, true],
  ['shoes_07', false, true],
  ['top_01b', false, true],
  ['top_player1', false, true],
  ['headphones', false, true],
  ['POTION', false, false],
  ['room_top_01', false, false],
])('"%s" can be recoloured: %s, can be worn: %s', (id, isDyed, isWorn) => {
  expect([isCanonicalOutfitSeparate(id), isOutfitType(id)]).toEqual([isDyed, isWorn]);
});
