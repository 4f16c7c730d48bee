import { goTo } from '@/base/navigation/navigate';
import { REPORT_FEATURE, type ReportTarget } from '@/data/contract/reports';
import { useAuthStore } from '@/data/users/useAuthStore';

/** The field of the report that also gets the id, beside `reporteeId`. */
const ID_FIELDS = {
  work: 'workId',
  trivia: 'workId',
  post: 'postId',
  question: 'questionId',
} as const satisfies Record<string, keyof ReportTarget>;

export function reportFromWork(feature: keyof typeof ID_FIELDS, id: string): void {
  useAuthStore.getState().initReport({
    reporteeId: id,
    [ID_FIELDS[feature]]: id,
    featureId: REPORT_FEATURE[feature].id,
  });
  goTo('Report');
}
