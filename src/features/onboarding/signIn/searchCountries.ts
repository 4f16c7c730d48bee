import { countries, getEmojiFlag, type TCountryCode } from 'countries-list';
import type { Country } from './Country';

/** One entry for each calling code, because some countries have several. */
const COUNTRIES: readonly (Country & { searched: string })[] = Object.entries(countries)
  .flatMap(([cca2, { name, native, phone, ...other }]) =>
    phone.map((callingCode) => ({
      cca2,
      name,
      callingCode: String(callingCode),
      flag: getEmojiFlag(cca2 as TCountryCode),
      searched: [name, native, ...('alias' in other ? (other.alias ?? []) : []), `+${callingCode}`]
        .join('\n')
        .toLowerCase(),
    })),
  )
  .sort((a, b) => a.name.localeCompare(b.name));

/** Matches English and native names, and calling codes. */
export function searchCountries(text: string): readonly Country[] {
  const wanted = text.trim().toLowerCase();
  return wanted ? COUNTRIES.filter(({ searched }) => searched.includes(wanted)) : COUNTRIES;
}
