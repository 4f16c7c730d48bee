import { DB_STUDIOS } from '@/app/base/collections';
import type { StudioRecord } from '@/data/records/StudioRecord';
import { studioFromFirestore } from '@/data/records/studioFromFirestore';
import { documentPath } from '@/platform/database/documentPath';
import { readDocument } from './useFirestoreQuery';

export async function readStudioDocument(studioId: string): Promise<StudioRecord> {
  return (await readDocument(documentPath(DB_STUDIOS, studioId), studioFromFirestore)).data;
}
