import type { Check } from '@/data/contract/fields';
import { ServiceError } from '@/platform/ServiceError';

/** Returns what a device has sent on a stream, or refuses it. */
export function readSent<T>(sent: unknown, isExpected: Check<T>): T {
  if (!isExpected(sent)) throw new ServiceError('invalid-argument', 'This stream takes no such data.');
  return sent;
}
