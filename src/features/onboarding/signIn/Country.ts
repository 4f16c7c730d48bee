export interface Country {
  cca2: string;
  name: string;
  /** Without the "+". */
  callingCode: string;
  /** The flag as an emoji. */
  flag: string;
}

/** The default, because most people who sign in by phone live there. */
export const CountryUSA: Country = { cca2: 'US', name: 'United States', callingCode: '1', flag: '🇺🇸' };
