import { goTo } from '@/base/navigation/navigate';
import { REPORT_FEATURE } from '@/data/contract/REPORT_FEATURE';
import type { ReportTarget } from '@/data/contract/ReportTarget';
import { useAuthStore } from '@/data/users/useAuthStore';

/** Which id a report about each of them carries beside the general one. */
const ID_FIELDS = {
  work: 'workId',
  trivia: 'workId',
  post: 'postId',
  question: 'questionId',
} as const satisfies Record<string, keyof ReportTarget>;

/** Lets the user report a work or something that stands on its pages. */
export function reportFromWork(feature: keyof typeof ID_FIELDS, id: string): void {
  useAuthStore.getState().initReport({
    reporteeId: id,
    [ID_FIELDS[feature]]: id,
    featureId: REPORT_FEATURE[feature].id,
  });
  goTo('Report');
}
