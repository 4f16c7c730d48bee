import { fireEvent, screen } from '@testing-library/react-native';
import type { VectorRoom } from '@/data/scenes/contract/vectors';
import { PersonalizeAvatar } from '@/features/personalize/avatar/PersonalizeAvatar';
import { FTE_AVATAR } from '@/features/personalize/public/FTE_AVATAR';
import { PersonalizeRoom } from '@/features/personalize/room/PersonalizeRoom';
import { renderApp } from '../../app/support/renderApp';

// It renders a web page.
jest.mock('@/features/personalize/public/StudioScenePerson', () => ({ StudioScenePerson: () => null }));

const press = (name: string, role: 'button' | 'radio' | 'tab' = 'button') =>
  fireEvent.press(screen.getByRole(role, { name }));
const canSave = () => !screen.getByRole('button', { name: 'Save' }).props.accessibilityState?.disabled;

test.each<[string, VectorRoom, boolean]>([
  ['as it was stored', ['v1', 'room_01', 'aurora', '6'], false],
  ['that has grown since', ['v1', 'room_01', 'aurora', '5'], true],
])('a room %s', (_case, vectorRoom, isChanged) => {
  renderApp(<PersonalizeRoom />, {}, { xpCount: 20_000, vectorRoom });
  expect(canSave()).toBe(isChanged);
  press('Skyline', 'radio');
  expect(canSave()).toBe(true);
});

test('an avatar can be saved once it differs, and the first one as it is', () => {
  const { unmount } = renderApp(<PersonalizeAvatar />, {}, { earnedItems: [FTE_AVATAR] });
  press('Body', 'tab');
  expect(canSave()).toBe(false);
  press('Skin tone 2', 'radio');
  expect(canSave()).toBe(true);
  unmount();

  renderApp(<PersonalizeAvatar />);
  press('Start');
  expect(canSave()).toBe(true);
});
