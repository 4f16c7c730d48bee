import type { LookNames } from './figure/readLook';
import { getInstrumentPicture } from './instruments/pictures';
import { drawModel } from './playing/drawModel';
import { drawRoom } from './room/drawRoom';
import { drawStage } from './room/drawStage';
import { readRoom } from './room/readRoom';
import { drawSvg, type Frame } from './svg/drawSvg';

export type OptionKind =
  'hair' | 'skinTone' | 'outfit' | 'outfitSeparate' | 'accessory' | 'instrument' | 'room' | 'stage';

const WHOLE: Frame = [-190, -196, 380, 660];
const HEAD: Frame = [-105, -200, 210, 250];
const ROOM: Frame = [60, 60, 880, 880];

const EVENING = 21;

const show = (names: LookNames, frame: Frame) => drawSvg(frame, drawModel(names));

function drawSeparate(id: string): string {
  const names = {
    hairStyle: 'hairstyle_01',
    outfitTop: 'top_02',
    outfitBottom: 'bottom_01',
    outfitShoes: 'shoes_03',
  };
  if (id.startsWith('bottom')) {
    return show({ ...names, outfitBottom: id }, [-125, 150, 250, 310]);
  }
  return id.startsWith('shoes')
    ? show({ ...names, outfitShoes: id }, [-80, 350, 160, 110])
    : show({ ...names, outfitTop: id }, [-110, -30, 220, 240]);
}

/**
 * The picture of one choice in the editors. `variant` is the hair's colour, or a room's colour and step as in
 * "aurora_4".
 */
export function drawOption(kind: OptionKind, id: string, variant = ''): string {
  switch (kind) {
    case 'hair':
      return show({ hairStyle: id, hairColor: variant, outfitTop: 'top_02' }, HEAD);
    case 'skinTone':
      return show({ skinTone: id, hairStyle: 'hairstyle_07', outfitTop: 'top_02' }, HEAD);
    case 'outfit':
      return show({ outfitTop: id, outfitBottom: id, outfitShoes: id }, WHOLE);
    case 'outfitSeparate':
      return drawSeparate(id);
    case 'accessory':
      return show({ accessory: id, outfitTop: 'top_02' }, HEAD);
    case 'instrument':
      return drawSvg(...getInstrumentPicture(id));
    case 'room': {
      const [theme, step] = variant.split('_');
      const { backdrop, furniture } = drawRoom(readRoom(id, theme, step), EVENING);
      return drawSvg(ROOM, backdrop + furniture);
    }
    case 'stage': {
      const { backdrop, furniture } = drawStage();
      return drawSvg(ROOM, backdrop + furniture);
    }
  }
}
