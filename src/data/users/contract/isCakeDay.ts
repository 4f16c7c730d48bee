import type { Instant } from '@/data/format/Instant';

/** The day on which the user joined, in a later year. */
export function isCakeDay({ createdAt }: { createdAt?: Instant }): boolean {
  if (createdAt === undefined) return false;
  const joined = new Date(createdAt);
  const today = new Date();
  return (
    joined.getFullYear() < today.getFullYear() &&
    joined.getMonth() === today.getMonth() &&
    joined.getDate() === today.getDate()
  );
}
