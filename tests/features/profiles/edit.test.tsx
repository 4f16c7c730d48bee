import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { closePage } from '@/base/navigation/navigate';
import { services } from '@/base/services';
import { userDefault } from '@/data/users/contract/MeRecord';
import { useUserStore } from '@/data/users/viewedUser';
import { GoalEditScreen } from '@/features/profiles/edit/GoalEditScreen';
import { ProfileEditScreen } from '@/features/profiles/edit/ProfileEditScreen';
import { ProfileUsernameScreen } from '@/features/profiles/edit/ProfileUsernameScreen';
import { ServiceError } from '@/platform/ServiceError';
import { useToastStore } from '@/ui/notices/toasts';
import { renderApp, settle } from '../../app/support/renderApp';

let mockFront = 'route';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useRoute: () => ({ key: 'route' }),
}));
jest.mock('@/base/navigation/navigate', () => ({
  closePage: jest.fn(),
  frontRouteKey: () => mockFront,
  goTo: jest.fn(),
}));

const stored = {
  name: 'Me',
  bio: 'Old',
  instrument: 'Violin',
  location: 'Lyon',
  colorId: 'red',
  goalCount: 3,
};

const open = async (page: ReactElement, answers = {}, goalCount = 3, fields = {}) => {
  const app = renderApp(
    page,
    answers,
    { username: 'me_plays', goalCount },
    {
      'users/me': { ...stored, ...fields, createdAt: new Date() },
    },
  );
  await settle();
  return app;
};
const write = (field: string, text: string) => fireEvent.changeText(screen.getByLabelText(field), text);
const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
};
const toast = () => useToastStore.getState().toasts[0]?.body;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mockFront = 'route';
  act(() => useToastStore.setState({ toasts: [] }));
});
afterEach(() => jest.useRealTimers());

test("name and instrument can't be cleared, unlike the other fields", async () => {
  const { store } = await open(<ProfileEditScreen />);
  expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();
  write('Name', 'A name of more than twenty-five');
  await press('Save');
  expect(toast()).toBe('Name cannot be more than 25 characters');
  expect(closePage).not.toHaveBeenCalled();

  write('Name', ' ');
  write('Bio', '');
  write('Instrument', ' ');
  write('Location', ' Rome ');
  fireEvent.press(screen.getByRole('radio', { name: 'Pink' }));
  await press('Save');
  expect(toast()).toBe('Profile updated.');
  expect(store.get('users/me')).toMatchObject({ ...stored, bio: '', location: 'Rome' });
});

test('a stored text above the limit of its field stays whole, and can be shortened', async () => {
  const location = 'Saint-Remy-en-Bouzemont-Saint-Genest';
  const { store } = await open(<ProfileEditScreen />, {}, 3, { location });
  expect(screen.getByLabelText('Instrument')).toHaveProp('maxLength', 25);
  expect(screen.getByLabelText('Location')).toHaveProp('maxLength', location.length);
  write('Location', location.slice(0, -1));
  await press('Save');
  expect(store.get('users/me')).toHaveProperty('location', location.slice(0, -1));
});

test("a change is shown immediately, and rolled back if it can't be stored", async () => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  await open(<ProfileEditScreen />);
  const bio = () => useUserStore.getState().user.bio;
  act(() => useUserStore.getState().initUser({ ...userDefault, uid: 'me', bio: 'Old' }));
  let refuse = (_: Error) => {};
  const answer = new Promise<never>((_, reject) => {
    refuse = reject;
  });
  jest.spyOn(services().database, 'transaction').mockReturnValueOnce(answer);
  write('Bio', 'New');
  await press('Save');
  expect(bio()).toBe('New');
  refuse(new ServiceError('permission-denied', 'No'));
  await settle();
  expect(bio()).toBe('Old');
  expect(toast()).toBe('Unable to update your profile');
});

test('a username can be changed after a refusal and sent again after a failure, and a late answer closes no other page', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  const answer = jest
    .fn()
    .mockRejectedValueOnce(new ServiceError('unavailable', 'Offline'))
    .mockReturnValueOnce({ success: false, error: 'Taken.' })
    .mockReturnValue({ success: true });
  await open(<ProfileUsernameScreen />, { 'http-postUpdateUsername': answer });
  write('Username', 'An n!');
  await press('Save');
  expect(toast()).toBe('Unable to update username');
  await press('Save');
  screen.getByText('Taken.');
  write('Username', 'Anna');
  mockFront = 'another';
  await press('Save');
  expect(answer).toHaveBeenLastCalledWith({ username: 'anna' });
  expect(toast()).toBe('Username updated');
  expect(closePage).not.toHaveBeenCalled();
});

test.each([
  ['X', () => press('Close')],
  ['back button', () => act(async () => DeviceEventEmitter.emit('hardwareBackPress'))],
])('closing the page by its %s saves a removed goal, but no other change', async (_, close) => {
  const { store } = await open(<GoalEditScreen />);
  await press('One day more');
  screen.getByText('4 days');
  await close();
  expect(store.get('users/me')?.goalCount).toBe(3);
  await press('Remove goal');
  screen.getByText('Just jamming');
  await close();
  expect(store.get('users/me')?.goalCount).toBe(0);
  expect(toast()).toBe('Goal updated');
});
