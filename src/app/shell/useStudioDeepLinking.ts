import { closeToTabs } from '@/app/base/navigation/navigate';
import { clearPages } from '@/app/common/links/clearPages';
import { getLinkedStudioId } from '@/app/common/links/getLinkTarget';
import { refuseWhilePlaying } from '@/app/common/links/refuseWhilePlaying';
import { useIncomingLinks } from '@/app/common/links/useIncomingLinks';
import { useDockedStudio } from '@/studio/engine/public/useDockedStudio';

/** Joins the studio that a link invites to. */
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
