import { closeToTabs } from '@/base/navigation/navigate';
import { getLinkedStudioId } from '@/common/links/getLinkTarget';
import { useIncomingLinks } from '@/common/links/incomingLinks';
import { clearPages, refuseWhilePlaying } from '@/common/links/openingLinks';
import { useDockedStudio } from '@/features/studio/engine/public/studioHooks';

/** Joins the studio to which a link invites. */
export function useStudioDeepLinking(): void {
  const { setListeningToStudio } = useDockedStudio();
  useIncomingLinks((url) => {
    const studioId = getLinkedStudioId(url);
    if (!studioId || refuseWhilePlaying()) return;
    clearPages();
    closeToTabs();
    setListeningToStudio(studioId);
  });
}
