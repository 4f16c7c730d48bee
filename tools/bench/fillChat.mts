import { controlOf } from '../../journeys/harness/control';
import { BOW_TALK } from '../../services/seed/bowTalk';
import { makeChatDocuments, readTalk } from '../../services/seed/groupChats';
import { GROUPS } from '../../services/seed/groups';
import { encodeWire } from '../../src/platform/local/wire';

const GROUP = 'bow-and-beyond';
const TALK_HOURS = 21 * 24;
const TALKS = 3;

export const FIRST_MESSAGE = 'Welcome, all you bows!';

/** Adds months of earlier messages to the seeded group, so that its chat has more than five hundred. */
export async function fillChat(url: string): Promise<void> {
  const talk = readTalk(BOW_TALK, GROUP);
  const talks = Array.from({ length: TALKS }, (_, index) =>
    talk.map((message) => ({ ...message, hoursAgo: message.hoursAgo + (index + 1) * TALK_HOURS })),
  );
  const first = { uid: 'hannah', body: FIRST_MESSAGE, hoursAgo: (TALKS + 2) * TALK_HOURS };
  const group = GROUPS.find(({ id }) => id === GROUP);
  if (!group) throw new Error(`No seeded group "${GROUP}"`);
  const documents = makeChatDocuments(
    { ...group, id: 'earlier', messages: [first, ...talks.flat()] },
    new Date(),
  );
  const writes = Object.entries(documents)
    .filter(([path]) => path.startsWith('groups/earlier/'))
    .map(([path, data]) => ({
      kind: 'set' as const,
      path: path.replace('earlier', GROUP),
      data: encodeWire(data),
      merge: false,
    }));
  await controlOf(url)('write', { writes });
}
