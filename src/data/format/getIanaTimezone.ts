const timeZoneMap: Readonly<Partial<Record<string, string>>> = {
  'US/Eastern': 'America/New_York',
  'US/Central': 'America/Chicago',
  'US/Mountain': 'America/Denver',
  'US/Arizona': 'America/Phoenix',
  'US/Pacific': 'America/Los_Angeles',
  'US/Alaska': 'America/Anchorage',
  'US/Hawaii': 'Pacific/Honolulu',
  // The other way round: stored users and studios hold India's older name.
  'Asia/Kolkata': 'Asia/Calcutta',
};

/** The one name under which a zone is stored and compared. */
export function getIanaTimezone(timeZone: string): string {
  return timeZoneMap[timeZone] ?? timeZone;
}
