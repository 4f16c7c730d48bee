import { screen } from '@testing-library/react-native';
import { services } from '@/base/services';
import { GroupPreviewScreen } from '@/features/groups/preview/GroupPreviewScreen';
import { ServiceError } from '@/platform/ServiceError';
import { renderApp } from '../../app/support/renderApp';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useRoute: () => ({ key: 'preview', params: { groupId: 'trio' } }),
}));

test('a public group doesn’t exist for people whom it has blocked', async () => {
  renderApp(<GroupPreviewScreen />, {}, {}, { 'groups/trio': { name: 'Trio', isPublic: true } });
  jest.spyOn(services().database, 'query').mockRejectedValue(new ServiceError('permission-denied', 'No'));
  await screen.findByText('Oops!');
  expect(screen.queryByText('Trio')).toBeNull();
});
