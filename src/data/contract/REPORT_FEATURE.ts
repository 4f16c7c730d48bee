/** What can be reported, with the ids that reports contain. */
export const REPORT_FEATURE = {
  user: { id: 1, tag: 'user' },
  studio: { id: 4, tag: 'studio' },
  delete: { id: 5, tag: 'delete' },
  group: { id: 6, tag: 'group' },
  post: { id: 7, tag: 'post' },
  work: { id: 8, tag: 'work' },
  question: { id: 9, tag: 'question' },
  trivia: { id: 10, tag: 'trivia' },
  chatroom: { id: 11, tag: 'chatroom' },
} as const;
