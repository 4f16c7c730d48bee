import type { Country } from './Country';

/** The default, because most people who sign in by phone live there. */
export const CountryUSA: Country = { cca2: 'US', name: 'United States', callingCode: '1', flag: '🇺🇸' };
