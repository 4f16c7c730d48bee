import { useEffect, useState } from 'react';
import { closePage } from '@/base/navigation/navigate';
import type { ReportParams } from '@/base/navigation/RootParams';
import { useAuthStore } from '@/data/users/useAuthStore';
import { InnerStack, type Pages } from './InnerStack';
import { load } from './load';

interface Given {
  /** The id of the chosen reason, -1 for none. */
  reportType: number;
  setReportType: (id: number) => void;
  resetReportType: () => void;
}

const PAGES: Pages<ReportParams, Given> = {
  'Report Main': load<'ReportScreen', Given>(
    'ReportScreen',
    () => import('@/features/settings/reports/ReportScreen'),
  ),
  'Report Detail': load<'ReportDetailScreen', Given>(
    'ReportDetailScreen',
    () => import('@/features/settings/reports/ReportDetailScreen'),
  ),
};

/** Reports what the opener has put into `useAuthStore`. */
export function ReportPage() {
  const [reportType, setReportType] = useState(-1);
  const hasTarget = useAuthStore(({ report }) => report.featureId !== -1);
  // A page that was loaded again no longer knows what it was about.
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
