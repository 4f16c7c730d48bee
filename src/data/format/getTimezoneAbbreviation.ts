/*
 * Looks a zone up in the app's own table of abbreviations first and asks `Intl` only when it isn't
 * there.
 */
import { getIanaTimezone } from './getIanaTimezone';
import { timezoneAbbreviations } from './timezoneAbbreviations';

/** "EST". Without a zone, the device's own. */
export function getTimezoneAbbreviation(timeZone?: string): string {
  // Older names are replaced before the search: "US/Eastern" is looked up as "America/New_York".
  const zone = timeZone === undefined ? undefined : getIanaTimezone(timeZone);
  // Without a zone nothing matches, and the search falls through to `Intl`.
  const known = Object.entries(timezoneAbbreviations).find(([, zones]) => zone && zones.includes(zone));
  if (known) {
    return known[0];
  }
  try {
    // An undefined `timeZone` stands for the device's zone; a name that `Intl` doesn't know throws
    // a RangeError, caught below.
    const parts = new Intl.DateTimeFormat('en-US', { timeZone: zone, timeZoneName: 'short' }).formatToParts();
    return parts.find(({ type }) => type === 'timeZoneName')?.value ?? 'Unknown timezone';
  } catch {
    return 'Invalid timezone';
  }
}
