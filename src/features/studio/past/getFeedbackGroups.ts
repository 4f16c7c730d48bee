import type { FeedbackRecord } from '@/data/studios/contract/FeedbackRecord';

export interface FeedbackGroup {
  request: string;
  count: number;
}

/** How many have answered each thing that the player asked. Answers to nothing don't count. */
export function getFeedbackGroups(feedbacks: readonly FeedbackRecord[]): FeedbackGroup[] {
  const counts = new Map<string, number>();
  for (const { request } of feedbacks) {
    if (request !== '') counts.set(request, (counts.get(request) ?? 0) + 1);
  }
  return [...counts].map(([request, count]) => ({ request, count }));
}
