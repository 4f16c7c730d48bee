/*
 * Turns three loose strings into a valid room plan. Each one that is missing or unknown falls back
 * on its own, so a step of "7" or "06" becomes 1.
 */
import { ROOM_COLORS, ROOM_STYLES } from '@/data/scenes/contract/rooms';

const STYLES = [...ROOM_STYLES, 'room_zipper'] as const;

export interface RoomPlan {
  style: (typeof STYLES)[number];
  theme: (typeof ROOM_COLORS)[number];
  /** How far the room is built, from 1 to 6. */
  step: number;
}

export function readRoom(style?: string, theme?: string, step?: string): RoomPlan {
  return {
    style: STYLES.find((known) => known === style) ?? 'room_01',
    theme: ROOM_COLORS.find((known) => known === theme) ?? 'aurora',
    step: /^[1-6]$/.test(step ?? '') ? Number(step) : 1,
  };
}
