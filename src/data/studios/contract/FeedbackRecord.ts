import { censorText } from '@/format/words';
import type { DocumentData } from '@/platform/database/Database';

/** A listener's feedback for the player. */
export interface FeedbackRecord {
  id: string;
  body: string;
  request: string;
  uid: string;
  name: string;
  avatarUrl: string;
}

interface StoredFeedback {
  body?: string | null;
  request?: string | null;
  authorId?: string | null;
  authorName?: string | null;
  authorAvatarUrl?: string | null;
}

export function feedbackConverter(data: DocumentData, id: string): FeedbackRecord {
  const { body, request, authorId, authorName, authorAvatarUrl } = data as StoredFeedback;
  return {
    id,
    body: censorText(body ?? ''),
    request: request ?? '',
    uid: authorId ?? '',
    name: authorName ?? '',
    avatarUrl: authorAvatarUrl ?? '',
  };
}
