import type { WriteOutcome } from '@/app/base/dbUpdate';
import { services } from '@/app/base/services';
import type { ReportTarget } from '@/data/contract/ReportTarget';
import { settleWrite } from '@/data/writes/settleWrite';
import type { ReportReason } from './REPORT_TYPE';

const reports = {
  onPostReport(
    { featureId, reporteeId, ...ids }: ReportTarget,
    me: { uid: string },
    body: string,
    reason?: ReportReason,
  ): Promise<WriteOutcome> {
    return settleWrite(async () =>
      services().database.add('reports', {
        ...Object.fromEntries(Object.entries(ids).filter(([, id]) => id)),
        reportId: featureId,
        reporteeId,
        reportTag: reason?.tag ?? '',
        body,
        reporterId: me.uid,
        timeCreated: new Date(),
      }),
    );
  },
};

export const useReports = () => reports;
