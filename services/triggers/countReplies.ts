import type { DocumentStore } from '../database/DocumentStore';

const SHOWN_FACES = 3;

/** The first message of a thread shows how many replies it has, and the faces of the latest authors. */
export function countReplies(store: DocumentStore, headPath: string): void {
  const replies = store.all(`${headPath}/thread_replies`).filter(({ data }) => !data.isRemoved);
  const faces = replies.map(({ data }) => String(data.authorAvatarUrl));
  store.update(headPath, {
    replyCount: replies.length,
    replies: [...new Set(faces)].slice(-SHOWN_FACES),
  });
}
