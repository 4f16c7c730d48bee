import type { Services } from '../Services';
import { countReplies } from './countReplies';
import { onWritten } from './onWritten';

export const reactToHighlightReplies = (services: Services): void =>
  onWritten(
    services,
    'challenges/*/challenge_highlights/*/thread_replies',
    ({ ids: [challengeId, highlightId], before, after }) => {
      if (!after || before?.isRemoved === after.isRemoved) return;
      const path = `challenges/${challengeId}/challenge_highlights/${highlightId}`;
      if (services.store.get(path)) countReplies(services.store, path);
    },
  );
