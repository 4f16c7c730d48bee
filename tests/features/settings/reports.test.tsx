import { act, fireEvent, screen } from '@testing-library/react-native';
import { services } from '@/base/services';
import type { ReportTarget } from '@/data/contract/reports';
import { useAuthStore } from '@/data/users/useAuthStore';
import { ReportTypeId } from '@/features/settings/reports/REPORT_TYPE';
import { ReportDetailScreen } from '@/features/settings/reports/ReportDetailScreen';
import { useToastStore } from '@/ui/notices/toasts';
import { renderApp } from '../../app/support/renderApp';

const toasts = () => useToastStore.getState().toasts.map(({ body, isDark }) => ({ body, isDark }));
afterEach(() => useToastStore.setState({ toasts: [] }));

function report(target: ReportTarget) {
  const resetReportType = jest.fn();
  useAuthStore.getState().initReport(target);
  renderApp(<ReportDetailScreen reportType={ReportTypeId.Spam} resetReportType={resetReportType} />);
  const set = jest.fn<Promise<void>, [path: string, data: object]>();
  services().database.set = set;
  const send = async () => {
    fireEvent.press(screen.getByRole('button', { name: 'Send report' }));
    await act(async () => undefined);
  };
  return { set, resetReportType, send };
}

test('a failed report keeps its text, and is sent again under the same id', async () => {
  const { set, resetReportType, send } = report({
    featureId: 4,
    reporteeId: 's1',
    studioId: 's1',
    workId: '',
  });
  await send();
  expect(set).not.toHaveBeenCalled();

  fireEvent.changeText(screen.getByLabelText('Description'), ' Look at this');
  set.mockRejectedValueOnce(new Error('refused'));
  await send();
  expect(toasts()).toEqual([{ body: 'Unable to send your report. Please try again.', isDark: true }]);
  expect(screen.getByLabelText('Description')).toHaveDisplayValue(' Look at this');
  expect(resetReportType).not.toHaveBeenCalled();

  await send();
  const [[first], [second, sent]] = set.mock.calls as [[string], [string, object]];
  expect(first).toMatch(/^reports\/./);
  expect(second).toBe(first);
  expect(sent).toEqual({
    reportId: 4,
    reporteeId: 's1',
    studioId: 's1',
    reportTag: 'Spam',
    body: ' Look at this',
    reporterId: 'me',
    timeCreated: expect.any(Date),
  });
  expect(toasts()[0]).toEqual({ body: 'Your report was sent', isDark: true });
  expect(resetReportType).toHaveBeenCalled();
});
