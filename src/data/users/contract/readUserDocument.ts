import type { Stored } from '@/data/contract/Stored';
import type { DocumentData } from '@/platform/database/Database';
import { ServiceError } from '@/platform/ServiceError';

/** A user without a day of joining was never stored whole, so that one field has no default. */
export function readUserDocument<Fields>(
  data: DocumentData | undefined,
): Stored<Fields> & { createdAt: Date } {
  if (!data) throw new ServiceError('not-found', 'No user found');
  if (!data.createdAt) throw new Error('The user document has no createdAt');
  return data as Stored<Fields> & { createdAt: Date };
}
