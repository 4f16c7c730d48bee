/** The integer part of a stored number. Old documents store some numbers as text. */
export const toWholeNumber = (stored: number | string | null | undefined): number =>
  Math.trunc(Number(stored)) || 0;
