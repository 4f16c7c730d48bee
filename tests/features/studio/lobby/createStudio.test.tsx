import { fireEvent, screen } from '@testing-library/react-native';
import { services } from '@/base/services';
import { CreateStudioScreen } from '@/features/studio/lobby/create/CreateStudioScreen';
import { renderApp } from '../../../app/support/renderApp';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useRoute: () => ({ params: undefined }),
}));
jest.mock('@/features/studio/engine/public/studioHooks', () => ({
  ...jest.requireActual('@/features/studio/engine/public/studioHooks'),
  useDockedStudio: () => ({ leaveStudio: jest.fn() }),
  useStudioUpdate: () => mockWrites,
}));
const mockWrites = { onSubmitStudio: jest.fn(), onAbandonStudio: jest.fn() };

test('where nobody could hear the studio there is no way to open one', () => {
  const { rerender } = renderApp(<CreateStudioScreen />);
  expect(screen.queryByText('Studios are heard in the app')).toBeNull();
  Object.assign(services(), { voice: { isUnsupported: true } });
  rerender(<CreateStudioScreen />);
  screen.getByText('Studios are heard in the app');
  expect(screen.getAllByRole('button')).toHaveLength(1);
});

test('a studio that opens after its player has gone back is ended instead of going live', () => {
  const { unmount } = renderApp(<CreateStudioScreen />, {}, { xpCount: 10, hasPublicStudio: true });
  fireEvent.press(screen.getByText('Open public studio'));
  const [, open] = mockWrites.onSubmitStudio.mock.lastCall;
  unmount();
  open({ id: 'late' });
  expect(mockWrites.onAbandonStudio).toHaveBeenCalledWith('late');
});
