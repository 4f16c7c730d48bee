/**
 * Lists the rooms and their theme colours. RoomStyle is derived from this tuple, so a new room
 * won't compile until both tables have its entry. The XP ranges leave gaps: 5000 is past the end
 * of room_01 but short of room_02, which starts at 5214.
 */
export const ROOM_STYLES = ['room_01', 'room_02', 'room_03', 'room_04', 'room_05'] as const;
export type RoomStyle = (typeof ROOM_STYLES)[number];

export const ROOM_STYLE_TO_NAME: Readonly<Record<RoomStyle, string>> = {
  room_01: 'Summit',
  room_02: 'Skyline',
  room_03: 'Cloud',
  room_04: 'Horizon',
  room_05: 'Canopy',
};

/** The lifetime XP that unlocks a room's first and last step. */
export const ROOM_STYLE_TO_XP: Readonly<Record<RoomStyle, { start: number; end: number }>> = {
  room_01: { start: 0, end: 4977 },
  room_02: { start: 5214, end: 10_428 },
  room_03: { start: 10_902, end: 13_746 },
  room_04: { start: 14_220, end: 17_064 },
  room_05: { start: 17_775, end: 20_856 },
};

export const ROOM_COLORS = ['aurora', 'sunset', 'sunrise', 'bloom'] as const;
