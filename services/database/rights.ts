import type { DatabaseQuery, DocumentData } from '@/platform/database/Database';
import { ServiceError } from '@/platform/ServiceError';
import type { DocumentStore, StoreChange } from './DocumentStore';

const PRIVATE_USER_FIELDS = ['email', 'age', 'pushToken', 'deviceID', 'phone', 'phoneNumber'];

/** The document as the caller may see it. */
export function showDocument(
  uid: string | null,
  path: string,
  data: DocumentData | undefined,
): DocumentData | undefined {
  const [collection, owner, ...deeper] = path.split('/');
  if (!data || collection !== 'users' || deeper.length > 0 || owner === uid) return data;
  return Object.fromEntries(Object.entries(data).filter(([field]) => !PRIVATE_USER_FIELDS.includes(field)));
}

export function checkQuery(_uid: string | null, { collection }: DatabaseQuery): void {
  if (/^(accounts|sessions|phone_codes|mailed_links|outbox|google_identities)\b/.test(collection)) {
    throw new ServiceError('permission-denied', 'Missing or insufficient permissions.');
  }
}

export function checkWrite(_store: DocumentStore, uid: string | null, { path }: StoreChange): void {
  if (uid === null || !path.startsWith(`users/${uid}`)) {
    throw new ServiceError('permission-denied', 'Missing or insufficient permissions.');
  }
}
