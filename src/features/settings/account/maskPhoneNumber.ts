const SHOWN_DIGITS = 4;

/** "+XXXXXXX1234" is enough for users to recognise their own number. */
export const maskPhoneNumber = (number: string): string =>
  number.length > SHOWN_DIGITS
    ? `+${'X'.repeat(number.length - SHOWN_DIGITS - 1)}${number.slice(-SHOWN_DIGITS)}`
    : number;
