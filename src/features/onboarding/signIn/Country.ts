export interface Country {
  cca2: string;
  name: string;
  /** Without the "+". */
  callingCode: string;
  /** The flag as a character. */
  flag: string;
}
