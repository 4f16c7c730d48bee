import { screen } from '@testing-library/react-native';
import { services } from '@/base/services';
import { CreateStudioScreen } from '@/features/studio/lobby/create/CreateStudioScreen';
import { renderApp } from '../../../app/support/renderApp';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useRoute: () => ({ params: undefined }),
}));
jest.mock('@/features/studio/engine/public/useDockedStudio', () => ({ useDockedStudio: () => ({}) }));
jest.mock('@/features/studio/engine/public/useStudioUpdate', () => ({ useStudioUpdate: () => ({}) }));

test('where nobody could hear the studio there is no way to open one', () => {
  const { rerender } = renderApp(<CreateStudioScreen />);
  expect(screen.queryByText('Studios are heard in the app')).toBeNull();
  Object.assign(services(), { voice: { isUnsupported: true } });
  rerender(<CreateStudioScreen />);
  screen.getByText('Studios are heard in the app');
  expect(screen.getAllByRole('button')).toHaveLength(1);
});
