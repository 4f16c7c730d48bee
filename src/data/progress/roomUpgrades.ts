import type { RoomStyle } from '@/data/scenes/contract/rooms';
import { IMG_PERSONALIZE } from '@/theme/pictures';

/** A room upgrade that the user unlocks with lifetime XP. */
export interface EarnableItem {
  /** Room and step, as stored in the user's earned items: "room_03,2". */
  id: string;
  xpCount: number;
  /** From 1 to 6. */
  step: number;
  title: string;
  body: string;
  /** Picture of the room at this step. */
  uri: string;
  type: 'room';
}

const UPGRADED = 'You upgraded your room!';

type Row = readonly [room: RoomStyle, step: number, xpCount: number, title: string, body: string];

const ROWS: readonly Row[] = [
  ['room_01', 1, 0, UPGRADED, 'Keep playing for more room upgrades!'],
  [
    'room_01',
    2,
    474,
    UPGRADED,
    'A fresh, new, violet plant is livening up your stage. Keep playing for more room upgrades!',
  ],
  [
    'room_01',
    3,
    1231,
    UPGRADED,
    'Way to glow! A bright new lamp has arrived. Continue practicing to brighten up your space with more items.',
  ],
  [
    'room_01',
    4,
    1659,
    UPGRADED,
    'Your hard work is paying off, you added a wall and new shelves! What will be next? Keep playing to find out. ',
  ],
  [
    'room_01',
    5,
    3318,
    UPGRADED,
    'Bravo, you’ve added books to your shelves. Your room is just one step away from becoming the  ultimate cozy retreat. ',
  ],
  [
    'room_01',
    6,
    4977,
    'Summit room',
    'You conquered the Summit room! It looks stunning. Keep playing to unlock more rooms and themes.',
  ],
  [
    'room_02',
    1,
    5214,
    'Let’s take to the sky',
    'Starting fresh means building from the ground up! Keep playing and discover a completely new room. ',
  ],
  [
    'room_02',
    2,
    5688,
    UPGRADED,
    'Is it spring in here? Your room is blooming with a fresh and modern purple plant. Way to go!',
  ],
  [
    'room_02',
    3,
    7110,
    UPGRADED,
    'Congratulations on a brand new speaker! It looks fantastic there. Something big is just around the corner... keep playing to find out what it is. ',
  ],
  [
    'room_02',
    4,
    8295,
    UPGRADED,
    'You’re reaching new heights, and your new shelves and wall look fantastic. Way to go!',
  ],
  [
    'room_02',
    5,
    9717,
    UPGRADED,
    'Fresh books and a decorative vinyl record. You are leveling up your room and your practice. What could be next?',
  ],
  [
    'room_02',
    6,
    10428,
    'Skyline Room',
    'The view from Skyline must be incredible! Your fully built room is a masterpiece. Congrats on all the practice that went into it.',
  ],
  ['room_03', 1, 10902, 'Open horizon', 'Your journey towards a breathtaking vista begins now. '],
  [
    'room_03',
    2,
    11139,
    UPGRADED,
    'Congratulations on your new leafy friend! Give yourself a pat on the back and your new plant a high-five.',
  ],
  [
    'room_03',
    3,
    12087,
    UPGRADED,
    'Your room is starting to take shape, and this gorgeous curved wall is clearly a conversation starter. What could be next? ',
  ],
  [
    'room_03',
    4,
    12324,
    UPGRADED,
    'New heights achieved! A circular wall and shelves are giving floating retreat vibes. Your dedication to practice is uplifiting.',
  ],
  [
    'room_03',
    5,
    13272,
    UPGRADED,
    "You've definitely raised the bar for bookshelf decor, look at those colors! Keep playing to unlock that final beautiful touch. ",
  ],
  [
    'room_03',
    6,
    13746,
    'Cloud Room',
    'You’ve completed a room that is as beautiful and fluffy as the clouds themselves. Your practice has paid off in a sky-high way. Way to go!',
  ],
  ['room_04', 1, 14220, 'Dawn of discovery', 'Your journey into the unknown starts now.'],
  [
    'room_04',
    2,
    14694,
    UPGRADED,
    'A splash of the tropics! Your new Bird of Paradise plant brings vibrant life and exotic flair to your evolving space.',
  ],
  [
    'room_04',
    3,
    14931,
    UPGRADED,
    "Light the way to your dreams! This elegant lamp isn’t just a source of light; it's a shining guide to your aspirations.",
  ],
  [
    'room_04',
    4,
    16353,
    UPGRADED,
    "Elevate your surroundings! With a new wall and shelves, you're not just organizing – you're crafting a narrative in your personal space.",
  ],
  [
    'room_04',
    5,
    16590,
    UPGRADED,
    'Depth and decoration unite. Books add character and a refined touch to your space. ',
  ],
  [
    'room_04',
    6,
    17064,
    'Horizon Room',
    'Your panoramic paradise is complete! The Horizon Room is a symphony of style and serenity. Well done!',
  ],
  ['room_05', 1, 17775, 'Hint of haven', 'Begin your ascent to a sheltered sanctuary.'],
  [
    'room_05',
    2,
    18012,
    UPGRADED,
    'A touch of nature! Your new plant adds a breath of fresh air and a dash of tranquility. .',
  ],
  [
    'room_05',
    3,
    18486,
    UPGRADED,
    'Shine a light on your progress! This sleek lamp isn’t just for brightness; it’s a beacon of your dedication.',
  ],
  [
    'room_05',
    4,
    19197,
    UPGRADED,
    "Architectural elegance achieved! This new wall isn't just a structure, it's a canvas for your creative spirit.",
  ],
  [
    'room_05',
    5,
    20382,
    UPGRADED,
    'Reaching new levels! Your latest addition brings a stylish vertical dimension to your personal retreat.',
  ],
  [
    'room_05',
    6,
    20856,
    'Canopy Room',
    "You've created an oasis! With walls decorated to inspire, your Canopy Room is the ultimate retreat for any music lover.",
  ],
];

/** Sorted by XP, since upgrades are offered in this order. */
export const ITEMS: readonly EarnableItem[] = ROWS.map(([room, step, xpCount, title, body]) => ({
  id: `${room},${step}`,
  xpCount,
  step,
  title,
  body,
  uri: IMG_PERSONALIZE.room(room, 'aurora', step),
  type: 'room',
}));

/** The cheapest upgrade that the XP has unlocked and that the user doesn't own yet. */
export const getEarned = (totalXp: number, ownedIds: readonly string[]): EarnableItem | undefined =>
  ITEMS.find(({ id, xpCount }) => xpCount > 0 && xpCount <= totalXp && !ownedIds.includes(id));

/** The step that the room has reached with this XP, from 1 to 6; 0 while the room is locked. */
export const getRoomByXp = (totalXp: number, room: string): number =>
  ITEMS.findLast(({ id, xpCount }) => id.startsWith(`${room},`) && xpCount <= totalXp)?.step ?? 0;
