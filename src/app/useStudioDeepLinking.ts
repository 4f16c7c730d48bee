import { closeToTabs } from '@/base/navigation/navigate';
import { clearPages } from '@/common/links/clearPages';
import { getLinkedStudioId } from '@/common/links/getLinkTarget';
import { refuseWhilePlaying } from '@/common/links/refuseWhilePlaying';
import { useIncomingLinks } from '@/common/links/useIncomingLinks';
import { useDockedStudio } from '@/features/studio/engine/public/useDockedStudio';

/** Joins the studio to which a link invites. */
export function useStudioDeepLinking(): void {
  const { setListeningToStudio, updateDockState } = useDockedStudio();
  useIncomingLinks((url) => {
    const studioId = getLinkedStudioId(url);
    if (!studioId || refuseWhilePlaying()) return;
    clearPages();
    closeToTabs();
    setListeningToStudio(studioId);
    updateDockState('expanded');
  });
}
