import { fireEvent, screen } from '@testing-library/react-native';
import { YearSummaryScreen } from '@/features/progress/year/YearSummaryScreen';
import { saveViewPicture } from '@/platform/photos/saveViewPicture';
import { showToast } from '@/ui/notices/toasts';
import { renderApp, settle } from '../../app/support/renderApp';

jest.mock('@/platform/photos/saveViewPicture', () => ({ saveViewPicture: jest.fn() }));
jest.mock('@/ui/notices/toasts', () => ({ showToast: jest.fn() }));
// It renders a web page.
jest.mock('@/features/personalize/public/StudioSceneMine', () => ({ StudioSceneMine: () => null }));

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-12-23T12:00:00') });
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('missing figures of an older backend are shown as dashes', async () => {
  renderApp(<YearSummaryScreen />, { 'http-getYearSummary': () => ({ totalMinutes: 12345, totalCount: 0 }) });
  await settle();
  screen.getByText('MY 2024 IN REVIEW');
  screen.getByText('12,345');
  expect(screen.getAllByText('--')).toHaveLength(2);
  screen.getByText('*as of December 23, 2026');
  expect(screen.queryByText(/top/i)).toBeNull();
});

test('a summary that failed to load can be loaded again, and not be shared before', async () => {
  const replies = [undefined, { year: 2026, bracket: '5%' }];
  renderApp(<YearSummaryScreen />, {
    'http-getYearSummary': () => {
      const reply = replies.shift();
      if (!reply) throw new Error('offline');
      return reply;
    },
  });
  await settle();
  expect(screen.queryByRole('button', { name: 'Share your stats' })).toBeNull();
  press('Retry');
  await settle();
  screen.getByText('MY 2026 IN REVIEW');
  screen.getByText('TOP 5%');
  screen.getByRole('button', { name: 'Share your stats' });
});

test.each<[string, () => Promise<boolean>, string]>([
  ['saved', async () => true, 'Saved screenshot to photos'],
  ['refused', async () => false, 'Enable media permissions to screenshot.'],
  ['failed', () => Promise.reject(new Error('The disk is full')), 'Unable to save the screenshot'],
])('a picture that is %s has no controls, which return later', async (_outcome, answer, notice) => {
  let finish = () => {};
  jest.mocked(saveViewPicture).mockImplementation(async () => {
    await new Promise<void>((resolve) => {
      finish = resolve;
    });
    return answer();
  });
  const { analytics } = renderApp(<YearSummaryScreen />, { 'http-getYearSummary': () => ({ year: 2026 }) });
  await settle();
  press('Share your stats');
  expect(analytics.track).toHaveBeenCalledWith('Year Summary Share', undefined);
  await settle();
  press('Save screenshot');
  await settle();
  for (const name of ['Back', 'Share your stats']) expect(screen.queryByRole('button', { name })).toBeNull();

  finish();
  await settle();
  for (const name of ['Back', 'Share your stats']) screen.getByRole('button', { name });
  expect(jest.mocked(showToast).mock.calls.map(([toast]) => toast.body)).toEqual([notice]);
});
