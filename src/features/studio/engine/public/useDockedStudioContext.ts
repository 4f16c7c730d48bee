import { useDockedStudio } from './useDockedStudio';
import { useStaged } from './useStaged';

/** The docked studio's state, and the functions that change it. */
export function useDockedStudioContext() {
  const { state, setListeningToStudio, leaveStudio, updateDockState } = useDockedStudio();
  return { ...useStaged(state), setListeningToStudio, leaveStudio, updateDockState };
}
