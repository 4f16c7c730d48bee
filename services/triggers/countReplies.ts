import type { DocumentStore } from '../database/DocumentStore';

const SHOWN_FACES = 3;

/** The head of a thread tells how many have answered, and shows the last of them. */
export function countReplies(store: DocumentStore, headPath: string): void {
  const replies = store.all(`${headPath}/thread_replies`).filter(({ data }) => !data.isRemoved);
  const faces = replies.map(({ data }) => String(data.authorAvatarUrl));
  store.update(headPath, {
    replyCount: replies.length,
    replies: [...new Set(faces)].slice(-SHOWN_FACES),
  });
}
