import { renderHook } from '@testing-library/react-native';
import { setBuiltRoutes } from '@/app/base/navigation/builtRoutes';
import { goToTab, replaceWith } from '@/app/base/navigation/navigate';
import { useStudioCompleteNavigateNext } from '@/studio/complete/useStudioCompleteNavigateNext';

const mockSetListeningToStudio = jest.fn();
const mockStudio = { id: 'old', nextStudioId: 'next', isFirst: false };

jest.mock('@react-navigation/native', () => ({
  useRoute: () => ({ name: 'StudioCompleteStats', params: { studioId: 'old' } }),
}));
jest.mock('@/app/base/navigation/navigate', () => ({ goToTab: jest.fn(), replaceWith: jest.fn() }));
jest.mock('@/app/base/navigation/useScreenFocus', () => ({ useScreenFocus: () => true }));
jest.mock('@/app/base/tracking/track', () => ({ track: jest.fn() }));
jest.mock('@/data/users/MeContext', () => ({ useMe: () => ({ me: { uid: 'me' } }) }));
jest.mock('@/data/works/recordings', () => ({ useRecordingsByStudioQuery: () => ({}) }));
jest.mock('@/studio/complete/useStudioAchievements', () => ({
  useStudioAchievements: () => ({ studio: mockStudio, rewards: { thanks: {} }, isLoading: false }),
}));
jest.mock('@/studio/engine/public/useDockedStudio', () => ({
  useDockedStudio: () => ({ setListeningToStudio: mockSetListeningToStudio }),
}));

const goOn = () => renderHook(() => useStudioCompleteNavigateNext()).result.current();

test('who has teleported the audience joins it, and is asked first where that page exists', () => {
  setBuiltRoutes(['StudioCompleteStats']);
  goOn();
  expect(goToTab).toHaveBeenCalledWith('Live');
  expect(mockSetListeningToStudio).toHaveBeenCalledWith('next');

  mockSetListeningToStudio.mockClear();
  setBuiltRoutes(['StudioCompleteStats', 'StudioCompleteTeleport']);
  goOn();
  expect(replaceWith).toHaveBeenCalledWith('StudioCompleteTeleport', { studioId: 'old', studio: mockStudio });
  expect(mockSetListeningToStudio).not.toHaveBeenCalled();
});
