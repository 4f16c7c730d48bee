import type { FeedbackRecord } from '@/data/studios/contract/FeedbackRecord';

interface FeedbackGroup {
  request: string;
  count: number;
}

/** Counts the responses to each question. Feedback without a question is left out. */
export function getFeedbackGroups(feedbacks: readonly FeedbackRecord[]): FeedbackGroup[] {
  const counts = new Map<string, number>();
  for (const { request } of feedbacks) {
    if (request !== '') counts.set(request, (counts.get(request) ?? 0) + 1);
  }
  return [...counts].map(([request, count]) => ({ request, count }));
}
