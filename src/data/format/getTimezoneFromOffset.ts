import { HOUR } from './milliseconds';

/** Hours ahead of UTC on 1 June 2024, with the most usual zone that had them then. */
const ZONES: readonly [hours: number, timeZone: string][] = [
  [-10, 'Pacific/Rarotonga'],
  [-9.5, 'Pacific/Marquesas'],
  [-7, 'America/Los_Angeles'],
  [-6, 'America/Mexico_City'],
  [-5, 'America/Chicago'],
  [-4, 'America/New_York'],
  [-3, 'America/Sao_Paulo'],
  [-2.5, 'America/St_Johns'],
  [-2, 'America/Noronha'],
  [0, 'Africa/Abidjan'],
  [1, 'Europe/London'],
  [2, 'Europe/Paris'],
  [3, 'Europe/Moscow'],
  [3.5, 'Asia/Tehran'],
  [4, 'Asia/Dubai'],
  [4.5, 'Asia/Kabul'],
  [5, 'Asia/Karachi'],
  [5.5, 'Asia/Kolkata'],
  [5.75, 'Asia/Kathmandu'],
  [6, 'Asia/Dhaka'],
  [6.5, 'Asia/Yangon'],
  [7, 'Asia/Jakarta'],
  [8, 'Asia/Shanghai'],
  [9, 'Asia/Tokyo'],
  [10, 'Australia/Sydney'],
  [11, 'Pacific/Noumea'],
  [12, 'Pacific/Auckland'],
  [13, 'Pacific/Apia'],
  [14, 'Pacific/Kiritimati'],
];

/** A guess at the zone of a user of whom only the offset is stored, in milliseconds behind UTC. */
export function getTimezoneFromOffset(userTimeOffset: number | null | undefined): string | null {
  return ZONES.find(([hours]) => hours * HOUR === -(userTimeOffset ?? Number.NaN))?.[1] ?? null;
}
