/*
 * Turns the stored names of an avatar into a Look that the drawing tables can serve. Garments are
 * resolved against their tables first, and the resolved piece, not the stored name, then decides
 * whether the stored dye may be used. Skin and hair go from swatch ids to hex colours. An unknown
 * name raises no error: a default takes its place, or an empty string for the accessory.
 */
import { AVATAR_COLORS, isCanonicalOutfitSeparate } from '@/data/scenes/contract/avatarStyles';
import { mix } from '../svg/colors';
import { ACCESSORIES } from './accessories';
import { BOTTOMS } from './bottoms';
import { HAIR_STYLES } from './hair';
import type { Look } from './Look';
import { SHOES } from './shoes';
import { TOPS } from './tops';

/** The parts of an avatar as they are stored: names and colours that haven't been checked yet. */
export interface LookNames {
  body?: string | null;
  skinTone?: string | null;
  hairStyle?: string | null;
  hairColor?: string | null;
  outfitTop?: string | null;
  outfitTopColor?: string | null;
  outfitBottom?: string | null;
  outfitBottomColor?: string | null;
  outfitShoes?: string | null;
  outfitShoesColor?: string | null;
  accessory?: string | null;
}

/**
 * Has to be a key of TOPS, BOTTOMS and SHOES alike, because `choosePiece` returns it without a
 * lookup.
 */
const DEFAULT_OUTFIT = 'outfit_urbanite';

/**
 * Own keys only, so that a stored name such as 'constructor' doesn't pass as a piece.
 */
const isIn = (table: object, name: string): boolean => Object.hasOwn(table, name);

function chooseColor(
  entries: readonly { id: string; hex: string }[],
  id: string | null | undefined,
  fallback: string,
): string {
  const entry =
    entries.find((candidate) => candidate.id === id) ??
    entries.find((candidate) => candidate.id === fallback);
  return entry?.hex ?? '#82533B';
}

function choosePiece(table: object, id: string | null | undefined, fallback: string): string {
  if (id && isIn(table, id)) {
    return id;
  }
  // No id, or an unknown one such as 'outfit_x', gives the default outfit's piece; for a top, an
  // unknown 'top_99' gives 'top_02'.
  return !id || id.startsWith('outfit_') ? DEFAULT_OUTFIT : fallback;
}

/**
 * The colour needs six digits: '#FFAA00' passes, '#fa0' doesn't. On null, `drawShoe` keeps the
 * shoe's own colour.
 */
const chooseDye = (piece: string, color: string | null | undefined): string | null =>
  color && isCanonicalOutfitSeparate(piece) && /^#[0-9a-f]{6}$/i.test(color) ? color : null;

/** Replaces unknown names with the defaults. */
export function readLook(names: LookNames): Look {
  const top = choosePiece(TOPS, names.outfitTop, 'top_02');
  const bottom = choosePiece(BOTTOMS, names.outfitBottom, 'bottom_01');
  const shoes = choosePiece(SHOES, names.outfitShoes, 'shoes_03');
  return {
    body: names.body === 'body_02' ? 'body_02' : 'body_01',
    // Swatches show skin in flat light, but people are drawn in warm light.
    skin: mix(chooseColor(AVATAR_COLORS.body, names.skinTone, 'skintone_04'), '#f0945c', 0.17),
    hairStyle: HAIR_STYLES.includes(names.hairStyle ?? '') ? (names.hairStyle as string) : 'hairstyle_01',
    hairColor: chooseColor(AVATAR_COLORS.hair, names.hairColor, 'haircolor_03'),
    top,
    topColor: chooseDye(top, names.outfitTopColor),
    bottom,
    bottomColor: chooseDye(bottom, names.outfitBottomColor),
    shoes,
    shoesColor: chooseDye(shoes, names.outfitShoesColor),
    accessory: names.accessory && isIn(ACCESSORIES, names.accessory) ? names.accessory : '',
  };
}
