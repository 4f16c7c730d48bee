import { useState } from 'react';
import { goTo, goToTab } from '@/base/navigation/navigate';
import { TAB_NAMES } from '@/base/navigation/RootParams';
import { receiveLink } from '@/common/links/incomingLinks';
import { VIREL_URI_SCHEME } from '@/common/links/parseLink';
import { useSheetTurn } from '@/common/useSheetTurn';
import { useAnnouncementsQuery, useMarkAnnouncementAsReadMutation } from '@/data/news/announcements';
import { useMe } from '@/data/users/MeContext';
import { Width } from '@/theme/Width';
import { OKA } from '@/ui/OKA';
import { handleHref } from '@/ui/texts/handleHref';
import { canOpenByName } from './canOpenByName';

/** Announcements name a screen, which may be one of the tabs. */
function openScreen(name: string) {
  const tab = TAB_NAMES.find((tabName) => tabName === name);
  if (tab) goToTab(tab);
  else if (canOpenByName(name)) goTo(name);
}

export function AnnouncementSheet() {
  const { uid } = useMe().me;
  const unread = useAnnouncementsQuery({ args: { userId: uid } }).data?.unreadAnnouncement;
  const { mutate: markAsRead } = useMarkAnnouncementAsReadMutation();
  const isVisible = useSheetTurn(Boolean(unread));
  // Keeps the content while the sheet slides away.
  const [shown, setShown] = useState(unread);
  if (unread && unread !== shown) setShown(unread);
  if (!shown) return null;

  const { title, body, overline, imageUrl, buttonText, buttonLink, buttonRoute } = shown.sheetInfo;
  const close = () => markAsRead(shown.id);
  const follow = () => {
    if (buttonLink?.startsWith(VIREL_URI_SCHEME)) receiveLink(buttonLink);
    else if (buttonLink) handleHref(buttonLink);
    else if (buttonRoute) openScreen(buttonRoute);
    close();
  };
  return (
    <OKA.Sheet.Base
      center
      modalVisible={isVisible}
      setModalVisible={close}
      buttonText={buttonText || 'Got it'}
      onPress={follow}
    >
      {imageUrl && <OKA.Image asset={{ uri: imageUrl }} width={Width.ImageXXL} height={Width.ImageXXL} />}
      {overline && (
        <>
          <OKA.Text.Overline color="Pebble">{overline}</OKA.Text.Overline>
          <OKA.Space.XS />
        </>
      )}
      <OKA.Text.H2 center>{title}</OKA.Text.H2>
      <OKA.Space.S />
      <OKA.Text.Body1 center>{body}</OKA.Text.Body1>
      <OKA.Space.XL />
    </OKA.Sheet.Base>
  );
}
