const SHOWN_DIGITS = 4;

/** "+XXXXXXX1234": enough to recognise the own number by. */
export const maskPhoneNumber = (number: string): string =>
  number.length > SHOWN_DIGITS
    ? `+${'X'.repeat(number.length - SHOWN_DIGITS - 1)}${number.slice(-SHOWN_DIGITS)}`
    : number;
