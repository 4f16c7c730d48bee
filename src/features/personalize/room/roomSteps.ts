import { getRoomByXp } from '@/data/progress/roomUpgrades';
import {
  ROOM_STYLE_TO_NAME,
  ROOM_STYLE_TO_XP,
  ROOM_STYLES,
  type RoomStyle,
} from '@/data/scenes/contract/rooms';
import type { VectorRoom } from '@/data/scenes/contract/vectors';

/** Given to users instead of being earned with XP. It never grows. */
export const GIVEN_ROOM = 'room_zipper';
const GIVEN_ROOM_ITEM = 'room_zipper,1';

export const getRoomStyles = (earnedItems: readonly string[]): string[] => [
  ...ROOM_STYLES,
  ...(earnedItems.includes(GIVEN_ROOM_ITEM) ? [GIVEN_ROOM] : []),
];

export const isRoomUnlocked = (xpCount: number, room: string): boolean =>
  room === GIVEN_ROOM || getRoomByXp(xpCount, room) > 0;

/** How far the room is built, from "1" to "6". */
export const getRoomStep = (xpCount: number, room: string): string =>
  room === GIVEN_ROOM ? '1' : String(getRoomByXp(xpCount, room) || 1);

export const toVector = (stored: VectorRoom, room: string, xpCount: number): VectorRoom => [
  'v1',
  room,
  stored[2],
  getRoomStep(xpCount, room),
];

/** The name of a room that is earned, and the XP of its first and last step. */
export const getRoomInfo = (room: string) => ({
  name: ROOM_STYLE_TO_NAME[room as RoomStyle],
  ...ROOM_STYLE_TO_XP[room as RoomStyle],
});
