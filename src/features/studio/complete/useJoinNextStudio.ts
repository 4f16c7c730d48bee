import { goToTab } from '@/base/navigation/navigate';
import { track } from '@/base/tracking/track';
import { useMe } from '@/data/users/MeContext';
import { useDockedStudio } from '@/features/studio/engine/public/studioHooks';

/** Lets the player join the studio that the audience was teleported to. */
export function useJoinNextStudio() {
  const { uid } = useMe().me;
  const { setListeningToStudio } = useDockedStudio();
  return (nextStudioId: string): void => {
    track('Studio Joined', { userId: uid, source: 'teleport', previewTime: 0 });
    goToTab('Live');
    setListeningToStudio(nextStudioId);
  };
}
