export interface Country {
  cca2: string;
  name: string;
  /** Without the "+". */
  callingCode: string;
  /** The flag as an emoji. */
  flag: string;
}
