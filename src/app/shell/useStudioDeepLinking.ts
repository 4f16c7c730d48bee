import { closeToTabs } from '@/app/base/navigation/navigate';
import { getLinkedStudioId } from '@/app/common/links/getLinkTarget';
import { refuseWhilePlaying } from '@/app/common/links/refuseWhilePlaying';
import { useIncomingLinks } from '@/app/common/links/useIncomingLinks';
import { useDockedStudio } from '@/studio/engine/public/useDockedStudio';

/** Joins the studio that a link invites to; its page lies over the tabs. */
export function useStudioDeepLinking(): void {
  const { setListeningToStudio } = useDockedStudio();
  useIncomingLinks((url) => {
    const studioId = getLinkedStudioId(url);
    if (!studioId || refuseWhilePlaying()) return;
    closeToTabs();
    setListeningToStudio(studioId);
  });
}
