import { DB_STUDIOS } from '@/app/base/collections';
import { readDocument } from '@/data/cache/useFirestoreQuery';
import type { StudioRecord } from '@/data/studios/contract/StudioRecord';
import { studioFromFirestore } from '@/data/studios/contract/studioFromFirestore';
import { documentPath } from '@/platform/database/documentPath';

export async function readStudioDocument(studioId: string): Promise<StudioRecord> {
  return (await readDocument(documentPath(DB_STUDIOS, studioId), studioFromFirestore)).data;
}
