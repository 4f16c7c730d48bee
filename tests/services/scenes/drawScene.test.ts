import { AVATAR_COLORS, AVATAR_STYLES } from '@/data/scenes/contract/avatarStyles';
import { ROOM_COLORS, ROOM_STYLES } from '@/data/scenes/contract/rooms';
import { INSTRUMENTS_MAP } from '@/data/users/contract/instruments';
import { drawOption } from '../../../services/scenes/drawOption';
import { drawPortrait } from '../../../services/scenes/drawPortrait';
import { drawScene, type ScenePage } from '../../../services/scenes/drawScene';

const draw = (page: ScenePage, fields: Record<string, string> = {}) =>
  drawScene(page, new URLSearchParams(fields), 21);

/** Miscalculations and missing table entries put these words into the markup. */
const BROKEN = /NaN|undefined|null|Infinity|\[object/;

/** Returns the ids of gradients and clips that are used but not defined. */
function getMissingDefinitions(markup: string): string[] {
  const ids = Array.from(markup.matchAll(/url\(#([^)]+)\)/g), ([, id]) => id ?? '');
  return ids.filter((id) => !markup.includes(`id="${id}"`));
}

test.each(Object.keys(INSTRUMENTS_MAP))('%s has its own player and its own picture', (instrument) => {
  const scene = draw('avatar', { instrument });
  expect(scene).not.toMatch(BROKEN);
  expect(getMissingDefinitions(scene)).toEqual([]);
  if (instrument !== 'music') {
    expect(scene).not.toBe(draw('avatar', { instrument: 'music' }));
    expect(drawOption('instrument', instrument)).not.toBe(drawOption('instrument', 'music'));
  }
});

test('every style and colour that the editors offer changes the person', () => {
  const offers: Record<string, readonly string[]> = {
    body: AVATAR_STYLES.body,
    skinTone: AVATAR_STYLES.skinTone,
    hairStyle: [...AVATAR_STYLES.hair, 'hairstyle_00'],
    hairColor: AVATAR_COLORS.hair.map(({ id }) => id),
    outfitTop: [...AVATAR_STYLES.outfit, ...AVATAR_STYLES.outfitTop],
    outfitBottom: [...AVATAR_STYLES.outfit, ...AVATAR_STYLES.outfitBottom],
    outfitShoes: [...AVATAR_STYLES.outfit, ...AVATAR_STYLES.outfitShoes],
    accessory: ['', ...AVATAR_STYLES.accessories],
  };
  for (const [field, values] of Object.entries(offers)) {
    const people = values.map((value) => draw('neutral', { avatarSchema: 'v2', [field]: value }));
    expect(people.filter((person) => BROKEN.test(person))).toEqual([]);
    expect(new Set(people).size).toBe(values.length);
  }
  const dyed = AVATAR_COLORS.outfitTop.map(({ hex }) =>
    draw('neutral', { outfitTop: 'top_02', outfitTopColor: hex }),
  );
  expect(new Set(dyed).size).toBe(dyed.length);
});

test('a room grows with each step, in every style and colour', () => {
  for (const style of ROOM_STYLES) {
    for (const color of ROOM_COLORS) {
      const steps = ['1', '2', '3', '4', '5', '6'].map((step) =>
        draw('room', { vectorRoom: `v1,${style},${color},${step}` }),
      );
      expect(steps.filter((room) => BROKEN.test(room) || getMissingDefinitions(room).length > 0)).toEqual([]);
      expect(new Set(steps).size).toBe(6);
    }
  }
});

test('without a configuration, the older vector is used', () => {
  const vector =
    'v1,cello,body_02,skintone_02,outfit_portland,outfitcolor_01,hairstyle_04,haircolor_04,glasses';
  const configuration = {
    avatarSchema: 'v2',
    body: 'body_02',
    skinTone: 'skintone_02',
    outfitTop: 'outfit_portland',
    outfitBottom: 'outfit_portland',
    outfitShoes: 'outfit_portland',
    hairStyle: 'hairstyle_04',
    hairColor: 'haircolor_04',
    accessory: 'glasses',
    instrument: 'cello',
  };
  expect(draw('avatar', { vectorAvatar: vector })).toBe(draw('avatar', configuration));
  const { accessory: _, ...withoutGlasses } = configuration;
  expect(draw('avatar', { ...withoutGlasses, vectorAvatar: vector })).not.toBe(draw('avatar', configuration));
});

test("the query can't inject markup, and unknown values draw the default", () => {
  const hostile = [
    '"><script>alert(1)</script>',
    'constructor',
    '__proto__',
    'red"/><image href="//evil"',
    '#12345g',
    '1e9',
  ];
  const fields = [
    'body',
    'skinTone',
    'hairStyle',
    'hairColor',
    'outfitTop',
    'outfitTopColor',
    'outfitBottom',
    'outfitShoes',
    'accessory',
    'instrument',
    'name',
  ];
  for (const value of hostile) {
    const query = Object.fromEntries(fields.map((field) => [field, value]));
    const scene = draw('room', {
      ...query,
      vectorAvatar: `v1,${value}`,
      vectorRoom: `v1,${value},${value},${value}`,
    });
    expect(scene).not.toMatch(/<script|<image|evil|alert/);
    expect(scene).toBe(
      draw('room', { outfitTop: 'top_02', outfitBottom: 'bottom_01', outfitShoes: 'shoes_03' }),
    );
  }
});

test('a portrait depends on its seed', () => {
  expect(drawPortrait('ana')).toBe(drawPortrait('ana'));
  expect(new Set(['ana', 'ben', 'chloe', 'dev', 'emi'].map(drawPortrait)).size).toBe(5);
});
