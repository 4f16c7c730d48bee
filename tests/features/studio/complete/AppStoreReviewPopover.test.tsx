import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { removeRoute } from '@/base/navigation/navigate';
import { track } from '@/base/tracking/track';
import { AppStoreReviewPopover } from '@/features/studio/complete/AppStoreReviewPopover';
import { OverlayHost } from '@/ui/sheets/OverlayHost';

jest.mock('@react-navigation/native', () => ({ useRoute: () => ({ key: 'rating' }) }));
jest.mock('@/base/navigation/navigate', () => ({ removeRoute: jest.fn() }));
jest.mock('@/base/navigation/useScreenFocus', () => ({ useScreenFocus: () => true }));
jest.mock('@/base/tracking/track', () => ({ track: jest.fn() }));
jest.mock('@/platform/storeReview/storeReview', () => ({
  ...jest.requireActual('@/platform/storeReview/storeReview'),
  askForReview: async () => {},
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.clearAllMocks();
});

const tapBeside = () => fireEvent.press(screen.getByLabelText('Close', { includeHiddenElements: true }));
const settle = () => act(() => jest.advanceTimersByTime(1000));
const open = () =>
  render(
    <OverlayHost>
      <AppStoreReviewPopover />
    </OverlayHost>,
  );

test('feedback is sent once, even if the sheet is closed while typing', () => {
  open();
  fireEvent.press(screen.getByRole('button', { name: 'Needs Work' }));
  const field = screen.getByPlaceholderText('What could be better?');
  fireEvent.changeText(field, 'More scales');
  tapBeside();
  fireEvent(field, 'blur');
  settle();
  expect(jest.mocked(track).mock.calls).toEqual([
    ['Ratings feedback started'],
    ['Ratings feedback submitted', { feedback: 'More scales' }],
  ]);
  expect(removeRoute).toHaveBeenCalledTimes(1);
});

test('closing the question sends nothing', () => {
  open();
  tapBeside();
  settle();
  expect(track).not.toHaveBeenCalled();
  expect(removeRoute).toHaveBeenCalledWith('rating');
});
