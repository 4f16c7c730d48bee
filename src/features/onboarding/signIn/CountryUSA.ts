import type { Country } from './Country';

/** Where most of the musicians who sign in by phone live. */
export const CountryUSA: Country = { cca2: 'US', name: 'United States', callingCode: '1', flag: '🇺🇸' };
