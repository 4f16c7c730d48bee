/**
 * Holds a length cut into whole days and what remains of it in hours, minutes and seconds.
 * 90,061,000 ms, for example, become one of each.
 */
export interface DurationTimeComponents {
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
}

export function getDurationTimeComponentsFromMs(milliseconds: number): DurationTimeComponents {
  // Part seconds go first, so that all four parts come from the same whole number.
  const seconds = Math.floor(milliseconds / 1000);
  return {
    days: Math.floor(seconds / 86_400),
    hours: Math.floor(seconds / 3600) % 24,
    minutes: Math.floor(seconds / 60) % 60,
    seconds: seconds % 60,
  };
}
