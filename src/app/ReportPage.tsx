import { useEffect, useState } from 'react';
import { closePage } from '@/base/navigation/navigate';
import type { ReportParams } from '@/base/navigation/RootParams';
import { useAuthStore } from '@/data/users/useAuthStore';
import { InnerStack, type Pages } from './InnerStack';
import { load } from './load';

interface Given {
  /** Id of the selected reason; -1 if there is none. */
  reportType: number;
  setReportType: (id: number) => void;
  resetReportType: () => void;
}

const PAGES: Pages<ReportParams, Given> = {
  'Report Main': load('ReportScreen', () => import('@/features/settings/reports/ReportScreen')),
  'Report Detail': load('ReportDetailScreen', () => import('@/features/settings/reports/ReportDetailScreen')),
};

/** Reports what its opener has put into `useAuthStore`. */
export function ReportPage() {
  const [reportType, setReportType] = useState(-1);
  const hasTarget = useAuthStore(({ report }) => report.featureId !== -1);
  // After the browser has reloaded the app, what was to be reported isn't known any more.
  useEffect(() => {
    if (!hasTarget) closePage();
  }, [hasTarget]);
  if (!hasTarget) return null;
  return (
    <InnerStack
      pages={PAGES}
      given={{ reportType, setReportType, resetReportType: () => setReportType(-1) }}
    />
  );
}
