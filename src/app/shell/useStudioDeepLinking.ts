import { closeToTabs } from '@/app/base/navigation/navigate';
import { clearPages } from '@/app/common/links/clearPages';
import { getLinkedStudioId, getLinkTarget } from '@/app/common/links/getLinkTarget';
import { refuseWhilePlaying } from '@/app/common/links/refuseWhilePlaying';
import { useIncomingLinks } from '@/app/common/links/useIncomingLinks';
import { useDockedStudio } from '@/studio/engine/public/useDockedStudio';

/** Joins the studio that a link invites to. Its page lies over the tabs, so a link to one of these minimizes it. */
export function useStudioDeepLinking(): void {
  const { setListeningToStudio, updateDockState } = useDockedStudio();
  useIncomingLinks((url) => {
    const studioId = getLinkedStudioId(url);
    if (studioId && !refuseWhilePlaying()) {
      clearPages();
      closeToTabs();
      setListeningToStudio(studioId);
      updateDockState('expanded');
    } else if ('tab' in (getLinkTarget(url) ?? {})) updateDockState('docked');
  });
}
