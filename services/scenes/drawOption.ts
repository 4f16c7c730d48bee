import type { LookNames } from './figure/readLook';
import { getInstrumentPicture } from './instruments/pictures';
import { drawModel } from './playing/drawModel';
import { drawRoom } from './room/drawRoom';
import { drawStage } from './room/drawStage';
import { readRoom } from './room/readRoom';
import { drawSvg, type Frame } from './svg/drawSvg';
import { fade } from './svg/paints';
import { box } from './svg/shapes';

type OptionKind =
  'hair' | 'skinTone' | 'outfit' | 'outfitSeparate' | 'accessory' | 'instrument' | 'room' | 'stage';

// The editor's tiles are about three quarters as wide as high.
const WHOLE: Frame = [-160, -184, 320, 640];
const HEAD: Frame = [-108, -214, 216, 286];
const BUST: Frame = [-128, -222, 256, 384];
const ROOM: Frame = [60, 60, 880, 880];

const EVENING = 21;

/** Shows a part of a person, which fades out where the rest of them begins. */
function show(names: LookNames, frame: Frame, { isOpenAbove = false } = {}): string {
  const [x, y, width, height] = frame;
  const soft = height * 0.12;
  const mask = [
    box([x, y], width, soft, isOpenAbove ? fade('#ffffff', 'top') : '#ffffff'),
    // Overlaps its neighbours, or thin lines would show where they meet.
    box([x, y + soft - 1], width, height - 2 * soft + 2, '#ffffff'),
    box([x, y + height - soft], width, soft, fade('#ffffff')),
  ].join('');
  return drawSvg(frame, `<mask id="part">${mask}</mask><g mask="url(#part)">${drawModel(names)}</g>`);
}

function drawSeparate(id: string): string {
  const names = {
    hairStyle: 'hairstyle_01',
    outfitTop: 'top_02',
    outfitBottom: 'bottom_01',
    outfitShoes: 'shoes_03',
  };
  if (id.startsWith('bottom')) {
    return show({ ...names, outfitBottom: id }, [-118, 152, 236, 312], { isOpenAbove: true });
  }
  return id.startsWith('shoes')
    ? show({ ...names, outfitShoes: id }, [-84, 270, 168, 222], { isOpenAbove: true })
    : show({ ...names, outfitTop: id }, [-94, -24, 188, 249], { isOpenAbove: true });
}

/** A piece of clothing on the avatar of somebody who may buy it. Trousers and shoes show the whole person. */
export function drawFitting(id: string, names: LookNames): string {
  if (id.startsWith('bottom')) return drawSvg(WHOLE, drawModel({ ...names, outfitBottom: id }));
  if (id.startsWith('shoes')) return drawSvg(WHOLE, drawModel({ ...names, outfitShoes: id }));
  return show({ ...names, outfitTop: id }, BUST);
}

/**
 * The picture of one option in the editors. `variant` is a hair colour or, for rooms, a colour and a step
 * such as "aurora_4".
 */
export function drawOption(kind: OptionKind, id: string, variant = ''): string {
  switch (kind) {
    case 'hair':
      return show({ hairStyle: id, hairColor: variant, outfitTop: 'top_02' }, HEAD);
    case 'skinTone':
      return show({ skinTone: id, hairStyle: 'hairstyle_07', outfitTop: 'top_02' }, HEAD);
    case 'outfit':
      return drawSvg(WHOLE, drawModel({ outfitTop: id, outfitBottom: id, outfitShoes: id }));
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
