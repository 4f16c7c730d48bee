import type { Instrument } from '@/data/users/contract/instruments';

/** The avatar as stored with users and studios. */
export type VectorAvatar = readonly [
  schema: string,
  instrument: string,
  bodyStyle: string,
  bodyColor: string,
  clothingStyle: string,
  clothingColor: string,
  hairStyle: string,
  hairColor: string,
  accessoriesStyle: string,
];

/** The practice room as stored with users and studios. */
export type VectorRoom = readonly [schema: string, roomStyle: string, roomTheme: string, step: string];

/** The avatar by named parts. A full outfit is set as top, bottom and shoes at once. */
export interface AvatarConfiguration {
  body?: string;
  skinTone?: string;
  hairStyle?: string;
  hairColor?: string;
  outfitTop?: string;
  outfitTopColor?: string;
  outfitBottom?: string;
  outfitBottomColor?: string;
  outfitShoes?: string;
  outfitShoesColor?: string;
  accessory?: string;
}

export const DEFAULT_VECTORS: { vectorAvatar: VectorAvatar; vectorRoom: VectorRoom } = {
  vectorAvatar: [
    'v1',
    'music',
    'body_01',
    'skintone_04',
    'outfit_urbanite',
    'outfitcolor_01',
    'hairstyle_01',
    'haircolor_03',
    '',
  ],
  vectorRoom: ['v1', 'room_01', 'aurora', '1'],
};

const VECTOR_SLOTS = {
  avatar: {
    instrument: 1,
    bodyStyle: 2,
    bodyColor: 3,
    clothingStyle: 4,
    clothingColor: 5,
    hairStyle: 6,
    hairColor: 7,
    accessoriesStyle: 8,
  },
  room: { roomStyle: 1, roomTheme: 2 },
} as const;

/** Missing slots get default values. A missing instrument is replaced by that of the user or studio. */
export function toVectorAvatar(
  stored: readonly string[] | null | undefined,
  instrument: Instrument,
): VectorAvatar {
  return DEFAULT_VECTORS.vectorAvatar.map(
    (fallback, slot) => stored?.[slot] ?? (slot === VECTOR_SLOTS.avatar.instrument ? instrument : fallback),
  ) as readonly string[] as VectorAvatar;
}

/**
 * The stored colour is ignored, since all rooms are now drawn in the same one. Some documents store the step
 * as a number.
 */
export function toVectorRoom(stored: readonly (string | number)[] | null | undefined): VectorRoom {
  const [schema, style, theme, step] = DEFAULT_VECTORS.vectorRoom;
  return [String(stored?.[0] ?? schema), String(stored?.[1] ?? style), theme, String(stored?.[3] ?? step)];
}

export function defaultAvatarConfiguration(
  vector: VectorAvatar = DEFAULT_VECTORS.vectorAvatar,
): AvatarConfiguration {
  const [, , body, skinTone, outfit, , hairStyle, hairColor, accessory] = vector;
  return {
    body,
    skinTone,
    hairStyle,
    hairColor,
    outfitTop: outfit,
    outfitBottom: outfit,
    outfitShoes: outfit,
    accessory,
  };
}

interface Vectors {
  avatar: VectorAvatar;
  room: VectorRoom;
}
type VectorKind = keyof Vectors;
type VectorKey<Kind extends VectorKind> = keyof (typeof VECTOR_SLOTS)[Kind];

function getSlot<Kind extends VectorKind>(key: VectorKey<Kind>, kind: Kind): number {
  return VECTOR_SLOTS[kind][key] as number;
}

export function getValueFromVector<Kind extends VectorKind>(
  key: VectorKey<Kind>,
  kind: Kind,
  vector: Vectors[Kind],
): string {
  return vector[getSlot(key, kind)] ?? '';
}

/** Returns a copy, since the given vector usually belongs to the cached user record. */
export function setValueToVector<Kind extends VectorKind>(
  value: string,
  key: VectorKey<Kind>,
  kind: Kind,
  vector: Vectors[Kind],
): Vectors[Kind] {
  return Object.assign([...vector], {
    0: 'v1',
    [getSlot(key, kind)]: value,
  }) as readonly string[] as Vectors[Kind];
}

export function setValueToVectorRoom(
  value: string,
  step: string,
  key: VectorKey<'room'>,
  kind: 'room',
  vector: VectorRoom,
): VectorRoom {
  const [schema, style, theme] = setValueToVector(value, key, kind, vector);
  return [schema, style, theme, step];
}
