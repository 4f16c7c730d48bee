import { drawPerson, NECK_HEIGHT } from './figure/drawPerson';
import { type LookNames, readLook } from './figure/readLook';
import { INSTRUMENT_PICTURES } from './instruments/pictures';
import { NEUTRAL } from './playing/neutral';
import { drawRoom } from './room/drawRoom';
import { drawStage } from './room/drawStage';
import { readRoom } from './room/readRoom';
import { drawPicture, type Frame } from './svg/drawPicture';
import { place } from './svg/shapes';

export type OptionKind =
  'hair' | 'skinTone' | 'outfit' | 'outfitSeparate' | 'accessory' | 'instrument' | 'room' | 'stage';

const FULL: Frame = [-190, -196, 380, 660];

const EVENING = 21;

function drawModel(names: LookNames, frame: Frame): string {
  const arms = {
    right: { ...NEUTRAL.pose.left, elbow: [70, 108], wrist: [66, 182], hand: 88, thumb: 1 },
  } as const;
  return drawPicture(
    frame,
    place([0, NECK_HEIGHT.standing], drawPerson(readLook(names), { ...NEUTRAL.pose, ...arms })),
  );
}

const HEAD: Frame = [-105, -200, 210, 250];

function drawSeparate(id: string): string {
  const names = {
    hairStyle: 'hairstyle_01',
    outfitTop: 'top_02',
    outfitBottom: 'bottom_01',
    outfitShoes: 'shoes_03',
  };
  if (id.startsWith('bottom')) {
    return drawModel({ ...names, outfitBottom: id }, [-125, 150, 250, 310]);
  }
  return id.startsWith('shoes')
    ? drawModel({ ...names, outfitShoes: id }, [-80, 350, 160, 110])
    : drawModel({ ...names, outfitTop: id }, [-110, -30, 220, 240]);
}

/**
 * The picture of one choice in the editors. `variant` is the hair's colour, or a room's colour and step as in
 * "aurora_4".
 */
export function drawOption(kind: OptionKind, id: string, variant = ''): string {
  switch (kind) {
    case 'hair':
      return drawModel({ hairStyle: id, hairColor: variant, outfitTop: 'top_02' }, HEAD);
    case 'skinTone':
      return drawModel({ skinTone: id, hairStyle: 'hairstyle_07', outfitTop: 'top_02' }, HEAD);
    case 'outfit':
      return drawModel({ outfitTop: id, outfitBottom: id, outfitShoes: id }, FULL);
    case 'outfitSeparate':
      return drawSeparate(id);
    case 'accessory':
      return drawModel({ accessory: id, outfitTop: 'top_02' }, HEAD);
    case 'instrument': {
      const [frame, drawing] = (
        INSTRUMENT_PICTURES[Object.hasOwn(INSTRUMENT_PICTURES, id) ? id : 'music'] as () => readonly [
          Frame,
          string,
        ]
      )();
      return drawPicture(frame, drawing);
    }
    case 'room': {
      const [theme, step] = variant.split('_');
      const { backdrop, furniture } = drawRoom(readRoom(id, theme, step), EVENING);
      return drawPicture([60, 60, 880, 880], backdrop + furniture);
    }
    case 'stage': {
      const { backdrop, furniture } = drawStage();
      return drawPicture([60, 60, 880, 880], backdrop + furniture);
    }
  }
}
