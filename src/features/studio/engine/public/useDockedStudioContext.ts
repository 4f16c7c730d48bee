import { useDockedStudio } from './useDockedStudio';
import { useStaged } from './useStaged';

/** The studio that the user listens to. */
export function useDockedStudioContext() {
  const { state, setListeningToStudio, leaveStudio, updateDockState } = useDockedStudio();
  return { ...useStaged(state), setListeningToStudio, leaveStudio, updateDockState };
}
