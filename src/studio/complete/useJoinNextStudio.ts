import { goToTab } from '@/app/base/navigation/navigate';
import { track } from '@/app/base/tracking/track';
import { useMe } from '@/data/users/MeContext';
import { useDockedStudio } from '@/studio/engine/public/useDockedStudio';

/** Brings a player to the studio to which the audience has moved on. */
export function useJoinNextStudio() {
  const { uid } = useMe().me;
  const { setListeningToStudio } = useDockedStudio();
  return (nextStudioId: string): void => {
    track('Studio Joined', { userId: uid, source: 'teleport', previewTime: 0 });
    goToTab('Live');
    setListeningToStudio(nextStudioId);
  };
}
