import { useState } from 'react';
import { dbAdd, type WriteOutcome } from '@/base/dbUpdate';
import type { ReportTarget } from '@/data/contract/reports';
import { documentPath } from '@/platform/database/documentPath';
import { randomUuid } from '@/platform/device/randomUuid';
import type { ReportReason } from './REPORT_TYPE';

/** Each report has one id, so that a retry overwrites an attempt whose answer got lost. */
export function useReports() {
  const [id] = useState(randomUuid);
  return {
    onPostReport: (
      { featureId, reporteeId, ...ids }: ReportTarget,
      me: { uid: string },
      body: string,
      reason?: ReportReason,
    ): Promise<WriteOutcome> =>
      dbAdd(documentPath('reports', id), {
        ...Object.fromEntries(Object.entries(ids).filter(([, value]) => value)),
        reportId: featureId,
        reporteeId,
        reportTag: reason?.tag ?? '',
        body,
        reporterId: me.uid,
        timeCreated: new Date(),
      }),
  };
}
