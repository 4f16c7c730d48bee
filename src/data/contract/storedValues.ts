/** A document as it is stored. Any field may be missing or null, since some documents are years old. */
export type Stored<Fields> = { readonly [Field in keyof Fields]?: Fields[Field] | null };

/** The integer part of a stored number. Old documents store some numbers as text. */
export const toWholeNumber = (stored: number | string | null | undefined): number =>
  Math.trunc(Number(stored)) || 0;

/** The backend stores and sends XP "in tenths", divided by 10. Screens show whole XP. */
export const toXp = (tenths: number | null | undefined): number => Math.floor((tenths ?? 0) * 10);

/** For leaderboards and quests, where a fraction can decide. */
export const toExactXp = (tenths = 0): number => tenths * 10;
