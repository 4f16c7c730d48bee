/** The integer part of a stored number, which old documents hold as text. */
export const toWholeNumber = (stored: number | string | null | undefined): number =>
  Math.trunc(Number(stored)) || 0;
