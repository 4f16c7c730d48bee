import type { DocumentStore } from '../database/DocumentStore';
import type { StoredUser } from '../records';

const SHOWN_FACES = 3;

/** The first message of a thread shows how many replies it has, and the faces of the latest authors. */
export function countReplies(store: DocumentStore, headPath: string): void {
  const replies = store.all(`${headPath}/thread_replies`).filter(({ data }) => !data.isRemoved);
  const faces = replies.map(({ data }) => store.get<StoredUser>(`users/${data.authorId}`)?.avatarUrl);
  store.update(headPath, {
    replyCount: replies.length,
    replies: [...new Set(faces.filter(Boolean))].slice(-SHOWN_FACES),
  });
}
