/*
 * Turns a query string into a look, a performance, a room and two switches. Single parameters win
 * over the slots of the comma-separated vectors, and `readLook`, `getPerformance` and `readRoom`
 * turn the chosen names into what the scene needs.
 */
import type { Look } from './figure/Look';
import { readLook } from './figure/readLook';
import type { Performance } from './playing/Performance';
import { getPerformance } from './playing/performances';
import { type RoomPlan, readRoom } from './room/readRoom';

export interface SceneQuery {
  look: Look;
  performance: Performance;
  room: RoomPlan;
  withStars: boolean;
  isPerformance: boolean;
}

/** Uses the parts that the query names, and the slots of `vectorAvatar` for the others. */
export function readQuery(query: URLSearchParams): SceneQuery {
  // Slots count by position, and two are skipped. Without the vector, the split gives one empty
  // string, which falls into a skipped slot, so the others are undefined. An empty parameter still
  // counts as given, because `??` only passes over null and undefined.
  const [, mainInstrument, body, skinTone, outfit, , hairStyle, hairColor, accessory] = (
    query.get('vectorAvatar') ?? ''
  ).split(',');
  const [, roomStyle, roomTheme, roomStep] = (query.get('vectorRoom') ?? '').split(',');
  const isConfigured = query.get('avatarSchema') === 'v2';
  return {
    look: readLook({
      body: query.get('body') ?? body,
      skinTone: query.get('skinTone') ?? skinTone,
      hairStyle: query.get('hairStyle') ?? hairStyle,
      hairColor: query.get('hairColor') ?? hairColor,
      outfitTop: query.get('outfitTop') ?? outfit,
      outfitTopColor: query.get('outfitTopColor'),
      outfitBottom: query.get('outfitBottom') ?? outfit,
      outfitBottomColor: query.get('outfitBottomColor'),
      outfitShoes: query.get('outfitShoes') ?? outfit,
      outfitShoesColor: query.get('outfitShoesColor'),
      // A configuration without an accessory has none, even if the older vector names one.
      accessory: isConfigured ? query.get('accessory') : accessory,
    }),
    performance: getPerformance(query.get('instrument') ?? mainInstrument ?? ''),
    room: readRoom(roomStyle, roomTheme, roomStep),
    withStars: query.get('withBackgroundStars') === 'true',
    isPerformance: query.get('isPerformance') === 'true',
  };
}
